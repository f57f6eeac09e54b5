package rostiva.platform

import android.graphics.Bitmap
import android.graphics.Color
import android.graphics.pdf.PdfRenderer
import android.net.Uri
import android.os.ParcelFileDescriptor
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.File

/** Android's web view can't show a PDF. So this draws its pages as pictures, which are saved beside the file. */
class PdfPages : Module() {
  override fun definition() = ModuleDefinition {
    Name("PdfPages")

    AsyncFunction("draw") { uri: String, width: Int ->
      val file = File(requireNotNull(Uri.parse(uri).path))
      ParcelFileDescriptor.open(file, ParcelFileDescriptor.MODE_READ_ONLY).use { descriptor ->
        PdfRenderer(descriptor).use { pdf -> (0 until pdf.pageCount).map { drawPage(pdf, it, width, file) } }
      }
    }
  }

  private fun drawPage(pdf: PdfRenderer, index: Int, width: Int, file: File) = pdf.openPage(index).use { page ->
    val picture = Bitmap.createBitmap(width, width * page.height / page.width, Bitmap.Config.ARGB_8888)
    picture.eraseColor(Color.WHITE)
    page.render(picture, null, null, PdfRenderer.Page.RENDER_MODE_FOR_DISPLAY)
    val target = File(file.parentFile, "page-$index.png")
    target.outputStream().use { picture.compress(Bitmap.CompressFormat.PNG, 100, it) }
    picture.recycle()
    mapOf("uri" to Uri.fromFile(target).toString(), "aspectRatio" to page.width.toDouble() / page.height)
  }
}
