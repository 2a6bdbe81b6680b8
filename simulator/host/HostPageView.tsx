/*
 * Draws a host page from its plain description: a bar with the way back, then either a web page or
 * the content, then the buttons. No component here holds state of its own. A press calls a
 * function that the description brought along, and what it changed shows when the page is
 * described and drawn again. Parts that the description leaves out leave no markup behind.
 */
import { lazy, Suspense } from 'react'
import type { HostPage, HostRow } from './HostPages'

// Whatever the host imports from the toolkit is among the first screen's files.
const WebView = lazy(async () => ({ default: (await import('../../src/toolkit/WebView')).WebView }))

/**
 * These four are path data for the 24 by 24 box of Sign; another size would need redrawing.
 */
const BACK = 'M15 4 7 12l8 8'
const CLOSE = 'M5 5l14 14M19 5 5 19'
const FORWARD = 'm9 6 6 6-6 6'
const TICK = 'm5 12.5 5 5L19.5 7'

/**
 * Hidden from screen readers, so a button with nothing but a sign needs an aria-label, as the one
 * for going back has.
 */
const Sign = ({ shape }: { shape: string }) => (
  <svg viewBox="0 0 24 24" aria-hidden="true">
    <path d={shape} />
  </svg>
)

function Head({ icon, title, text }: NonNullable<HostPage['head']>) {
  return (
    <div className="head">
      {icon && <img src={icon} alt="" />}
      {title && <h2>{title}</h2>}
      {text && <p>{text}</p>}
    </div>
  )
}

function Facts({ facts }: { facts: Record<string, unknown> }) {
  // Only undefined and empty text are dropped. 0, false and null stay and are written out: { a: 0,
  // b: '' } shows a single line, a with 0.
  const shown = Object.entries(facts).filter(([, value]) => value !== undefined && value !== '')
  return (
    <dl>
      {shown.map(([name, value]) => (
        <div key={name}>
          <dt>{name}</dt>
          <dd>{String(value)}</dd>
        </div>
      ))}
    </dl>
  )
}

/**
 * The field is uncontrolled: value fills it at first, and from then on it keeps what the user
 * picks. change gets the date as year-month-day text, or empty text once the field is cleared.
 */
const DateField = ({ label, value, change }: NonNullable<HostPage['date']>) => (
  <label>
    {label}
    <input type="date" defaultValue={value} onChange={({ target }) => change(target.value)} />
  </label>
)

/**
 * The order decides: a switch comes before a tick, and a tick before the arrow. Both checks are
 * against undefined because false has a meaning too: isOn false still draws a switch, and chosen
 * false leaves the end empty, even for a row that can be pressed.
 */
function RowEnd({ chosen, isOn, press }: HostRow) {
  if (isOn !== undefined) return <i className="switch" />
  if (chosen !== undefined) return chosen && <Sign shape={TICK} />
  return press && <Sign shape={FORWARD} />
}

function Row(row: HostRow) {
  const { label, text, detail, picture, chosen, isOn, press } = row
  // The switch drawn by RowEnd carries no state, so the row itself says on or off through
  // aria-checked. A row without isOn stays an ordinary button.
  const role = isOn === undefined ? {} : { role: 'switch', 'aria-checked': isOn }
  return (
    <button type="button" aria-pressed={chosen} {...role} disabled={!press} onClick={press}>
      {picture && <img src={picture} alt="" />}
      <span>
        <span>{label}</span>
        {text && <small>{text}</small>}
      </span>
      {detail && <small>{detail}</small>}
      <RowEnd {...row} />
    </button>
  )
}

/**
 * Rows are keyed by label, so two rows of a page can't share one.
 */
function Content({ picture, head, rows = [], isGrid, date, facts, note }: HostPage) {
  return (
    <div className="content">
      {picture && <img src={picture} alt="" />}
      {head && <Head {...head} />}
      {rows.length > 0 && (
        <div className={isGrid ? 'rows grid' : 'rows'}>
          {rows.map((row) => (
            <Row key={row.label} {...row} />
          ))}
        </div>
      )}
      {date && <DateField {...date} />}
      {facts && <Facts facts={facts} />}
      {note && <p>{note}</p>}
    </div>
  )
}

/** Draws any page of the host. */
export function HostPageView({ page, goBack }: { page: HostPage; goBack: () => void }) {
  // web takes the place of the whole content: a page that has it shows no rows, facts or note, but
  // keeps its bar and buttons.
  const { title, action, buttons = [], web, isSheet, isDark } = page
  // The filter drops what is false or undefined, so a dark sheet gets "host-page sheet dark" and a
  // plain page just "host-page".
  const looks = ['host-page', isSheet && 'sheet', isDark && 'dark'].filter(Boolean).join(' ')
  return (
    <div className={isSheet ? 'host-cover dim' : 'host-cover'}>
      <div role="dialog" aria-label={title} className={looks}>
        <header>
          <button type="button" aria-label="返回" onClick={goBack}>
            <Sign shape={isSheet ? CLOSE : BACK} />
          </button>
          <h1>{title}</h1>
          {action && (
            <button type="button" onClick={action.press}>
              {action.label}
            </button>
          )}
        </header>
        <Suspense fallback={<div className="content" />}>{web ? <WebView {...web} /> : <Content {...page} />}</Suspense>
        {buttons.length > 0 && (
          <footer>
            {buttons.map(({ label, main, press }) => (
              <button key={label} type="button" className={main ? 'main' : undefined} onClick={press}>
                {label}
              </button>
            ))}
          </footer>
        )}
      </div>
    </div>
  )
}
