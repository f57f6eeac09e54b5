/*
 * Shows an alert in the browser as a modal dialog element, with the parameters of the phone's
 * version. The buttons, heading and message are put together first, and the dialog joins the page
 * before it opens, because `showModal` throws for an element outside the document.
 */
import type {AlertButton} from './alerts';

/**
 * A string assigned to `style` sets the whole inline style. `textContent` takes the text
 * literally, so markup in a message is shown and not interpreted.
 */
const element = <Name extends keyof HTMLElementTagNameMap>(name: Name, css: string, text = '') =>
  Object.assign(document.createElement(name), {style: css, textContent: text});

export const showAlert = (title: string, message = '', buttons: AlertButton[] = [{text: 'OK'}]) => {
  const alert = element(
    'dialog',
    'box-sizing:border-box;width:300px;padding:20px;border:0;border-radius:12px;font-family:system-ui',
  );
  alert.role = 'alertdialog';
  alert.ariaModal = 'true';
  alert.ariaLabel = title;
  // only its buttons close it, and no key press reaches the screen below
  alert.setAttribute('closedby', 'none');
  alert.onkeyup = event => event.stopPropagation();

  const row = element('div', 'display:flex;flex-wrap:wrap;justify-content:flex-end');
  const press = ({text, style, onPress}: AlertButton) => {
    const colour = style === 'destructive' ? '#c22' : '#137cbd';
    const button = element(
      'button',
      `min-height:44px;padding:0 12px;border:0;background:none;color:${colour};font:inherit`,
      text,
    );
    button.onclick = () => {
      // Goes first, so that a handler can open another alert without this one in the way.
      alert.remove();
      onPress?.();
    };
    return button;
  };
  row.append(...buttons.map(press));
  alert.append(
    element('h2', 'margin:0 0 8px;font-size:17px', title),
    element('p', 'white-space:pre-line', message),
    row,
  );
  document.body.append(alert);
  alert.showModal();
};
