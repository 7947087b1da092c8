"""SVG to PNG, and many pictures on one sheet."""

import base64
import re
import struct

from store import ContentError, run

SHEET_WIDTHS = (128, 256, 512, 1024, 2048, 4096)
# Each sprite's outermost pixels are repeated around it, so that filtering never mixes in its neighbours.
MARGIN = 1


def render(svg):
    return run(["rsvg-convert", "--unlimited", "--format=png"], svg.encode())


def border_of(svg):
    """The nine-slice border: left, top, right, bottom."""
    given = re.search(r"<svg\b[^>]*\bdata-border=[\"']([^\"']*)", svg)
    if not given:
        return [0, 0, 0, 0]
    if not re.fullmatch(r"\s*\d+(\s+\d+){3}\s*", given[1]):
        raise ContentError("data-border takes four whole numbers")
    return [int(side) for side in given[1].split()]


def pack(pngs):
    """The sheet, and each picture's place on it, counted from the top left."""
    sizes = {name: struct.unpack(">II", png[16:24]) for name, png in pngs.items()}
    widest = max((width for width, _ in sizes.values()), default=0) + 2 * MARGIN
    for width in SHEET_WIDTHS:
        places, height = _shelve(sizes, width)
        if widest <= width and height <= width:
            body = "".join(_draw(f"p{number}", pngs[name], **places[name]) for number, name in enumerate(places))
            return render(f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}">{body}</svg>'), places
    raise ContentError(f"the pictures don't fit on a sheet of {width} x {width}")


def _shelve(sizes, sheet_width):
    places = {}
    x = top = bottom = 0
    for name, (width, height) in sorted(sizes.items(), key=lambda item: (-item[1][1], item[0])):
        if x + width + 2 * MARGIN > sheet_width:
            x, top = 0, bottom
        places[name] = {"x": x + MARGIN, "y": top + MARGIN, "width": width, "height": height}
        x += width + 2 * MARGIN
        bottom = max(bottom, top + height + 2 * MARGIN)
    return places, max(bottom, 1)


def _draw(name, png, x, y, width, height):
    def spans(start, size):
        """Where a strip goes, where it comes from, and its size."""
        return (start - MARGIN, 0, MARGIN), (start, 0, size), (start + size, size - MARGIN, MARGIN)

    address = "data:image/png;base64," + base64.b64encode(png).decode()
    return f'<defs><image id="{name}" width="{width}" height="{height}" href="{address}"/></defs>' + "".join(
        f'<svg x="{to_x}" y="{to_y}" width="{w}" height="{h}" viewBox="{from_x} {from_y} {w} {h}"><use href="#{name}"/></svg>'
        for to_x, from_x, w in spans(x, width) for to_y, from_y, h in spans(y, height))
