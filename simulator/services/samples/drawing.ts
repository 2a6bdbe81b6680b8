/** Address of a picture that the services draw, with its size as the content server writes it. Words: "title|line". */
export function drawing(name: string, width: number, height: number, words = '', tone = 0) {
  const text = words && `&text=${encodeURIComponent(words)}`
  return `/services/pictures/drawing-${name}.svg?width=${width}&height=${height}&tone=${tone}${text}`
}
