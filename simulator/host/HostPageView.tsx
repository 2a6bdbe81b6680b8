import { WebView } from '../../src/toolkit/WebView'
import type { HostPage, HostRow } from './HostPages'

function Facts({ facts }: { facts: Record<string, unknown> }) {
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

function Row({ label, detail, picture, chosen, press }: HostRow) {
  return (
    <button type="button" aria-pressed={chosen} onClick={press}>
      {picture && <img src={picture} alt="" />}
      <span>{label}</span>
      <small>{detail}</small>
      {chosen && <b aria-hidden="true">✓</b>}
    </button>
  )
}

/** Draws any page of the host. */
export function HostPageView({ page, goBack }: { page: HostPage; goBack: () => void }) {
  const { title, note, picture, facts, rows, buttons = [], web, isSheet } = page
  return (
    <div className={isSheet ? 'host-cover dim' : 'host-cover'}>
      <div role="dialog" aria-label={title} className={isSheet ? 'host-page sheet' : 'host-page'}>
        <header>
          <button type="button" aria-label="返回" onClick={goBack}>
            {isSheet ? '✕' : '‹'}
          </button>
          <h1>{title}</h1>
        </header>
        {web ? (
          <WebView {...web} />
        ) : (
          <div className="content">
            {note && <p>{note}</p>}
            {picture && <img src={picture} alt="" />}
            {facts && <Facts facts={facts} />}
            {rows && rows.length > 0 && (
              <div className="rows">
                {rows.map((row) => (
                  <Row key={row.label} {...row} />
                ))}
              </div>
            )}
          </div>
        )}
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
