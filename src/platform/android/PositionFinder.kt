package rostiva.platform

import android.content.Context
import android.location.Location
import android.location.LocationListener
import android.location.LocationManager
import android.os.Bundle
import android.os.Looper
import expo.modules.kotlin.exception.CodedException
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** How long a position from satellites counts for more than a new one from the networks around. */
private const val TEN_SECONDS = 10_000_000_000L

/** Finds the phone by Android's own means, which need no services of Google's. */
class PositionFinder : Module() {
  private val manager by lazy {
    val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
    context.getSystemService(Context.LOCATION_SERVICE) as LocationManager
  }
  private var watches = 0
  private var latest: Location? = null

  private val listener = object : LocationListener {
    override fun onLocationChanged(location: Location) {
      if (isSurpassed(location)) return
      latest = location
      sendEvent("position", describe(location))
    }

    // up to Android 10 the app would crash without these
    override fun onProviderEnabled(provider: String) = Unit
    override fun onProviderDisabled(provider: String) = Unit

    @Deprecated("Android 10 and newer don't call it")
    override fun onStatusChanged(provider: String?, status: Int, extras: Bundle?) = Unit
  }

  override fun definition() = ModuleDefinition {
    Name("PositionFinder")
    Events("position")

    /** Begins a watch. Returns the position that another watch has found already. */
    AsyncFunction("start") {
      requestUpdates()
      watches++
      latest?.let { describe(it) }
    }.runOnQueue(Queues.MAIN) // where the positions arrive too

    AsyncFunction("stop") {
      watches--
      if (watches == 0) {
        manager.removeUpdates(listener)
        latest = null
      }
    }.runOnQueue(Queues.MAIN)

    OnDestroy {
      if (watches > 0) manager.removeUpdates(listener)
    }
  }

  /** Can be called again while updates arrive: Android then replaces the earlier request. */
  private fun requestUpdates() {
    val providers = listOf(LocationManager.GPS_PROVIDER, LocationManager.NETWORK_PROVIDER)
      .filter { manager.isProviderEnabled(it) }
    if (providers.isEmpty()) throw CodedException("ERR_LOCATION_SERVICES_DISABLED", "Location is switched off", null)
    try {
      providers.forEach { manager.requestLocationUpdates(it, 0L, 0f, listener, Looper.getMainLooper()) }
    } catch (error: SecurityException) {
      throw CodedException("ERR_LOCATION_UNAUTHORIZED", error.message, error)
    }
  }

  private fun isSurpassed(location: Location): Boolean {
    val known = latest ?: return false
    return known.provider == LocationManager.GPS_PROVIDER &&
      location.provider != LocationManager.GPS_PROVIDER &&
      location.elapsedRealtimeNanos - known.elapsedRealtimeNanos < TEN_SECONDS
  }

  @Suppress("DEPRECATION") // the successor of `isFromMockProvider` is missing before Android 12
  private fun describe(location: Location) = mapOf(
    "latitude" to location.latitude,
    "longitude" to location.longitude,
    "accuracy" to if (location.hasAccuracy()) location.accuracy.toDouble() else null,
    "mocked" to location.isFromMockProvider
  )
}
