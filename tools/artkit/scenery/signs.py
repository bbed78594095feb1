"""Signs and what else hangs on walls. Lettering is for proper names only."""
from .. import *
from .light import halo, overhang
from .stage import dice, steps


def _board_width(words, size):
    return size * (0.76 * len(words) + 1.1)


def neon_text(x, y, words, size=56, color=NEON):
    """Glowing letters, centred on (x, y)."""

    def letters(fill):
        return text(x, y + size * 0.34, words, size, fill, spacing=size * 0.08)

    return [glow(size * 0.17, letters(color)), letters(mix(color, WHITE, 0.55))]


def neon_line(route, color=PINK, width=5):
    return [line(route, color, width * spread, opacity=0.07) for spread in (7, 5, 3.6, 2.6)] + [
        line(route, color, width * 1.3),
        line(route, mix(color, WHITE, 0.65), width * 0.55),
    ]


def neon_sign(x, y, words, size=56, color=NEON, width=None, border=None):
    """A dark board centred on (x, y), which lights the wall behind it."""
    width, height = width or _board_width(words, size), size * 1.7
    left, top = x - width / 2, y - height / 2
    return [
        halo(x, y, width * 0.85, color, 0.38, 0.5),
        rect(left, top, width, height, "#171428", r=12),
        neon_line(f"M{left + 9} {top + 9}h{width - 18}v{height - 18}h{18 - width}z", border or color, 2.4),
        neon_text(x, y, words, size, color),
    ]


def painted_sign(x, y, words, size=52, color=CREAM, board=ACTION, width=None):
    width, height = width or _board_width(words, size), size * 1.7
    left, top = x - width / 2, y - height / 2
    return [
        overhang(left + 4, top + height, width - 8, 18),
        rect(left, top, width, height, linear(tint(board, 0.08), shade(board, 0.2)), r=6),
        rect(left + 7, top + 7, width - 14, height - 14, "none", r=3, stroke=color, stroke_width=2, opacity=0.6),
        (
            text(x, y + size * 0.34 + drop, words, size, fill, spacing=size * 0.08)
            for drop, fill in ((3, shade(board, 0.5)), (0, color))
        ),
    ]


def marquee(x, y, words, size=64, color=REWARD, board="#4a1230", width=None):
    """A sign ringed with bulbs."""
    width, height = width or _board_width(words, size) + 50, size * 1.7 + 36
    left, top = x - width / 2, y - height / 2
    bulbs = [
        (across, edge)
        for across in steps(left + 14, left + width - 13, (width - 28) / round(width / 30))
        for edge in (top + 13, top + height - 13)
    ]
    return [
        halo(x, y, width * 0.85, color, 0.36, 0.5),
        rect(left, top, width, height, board, r=16, stroke=shade(color), stroke_width=4),
        ([halo(*bulb, 17, LAMP, 0.8), circle(*bulb, 4.5, "#fff6dc")] for bulb in bulbs),
        neon_text(x, y, words, size, color),
    ]


def blade_sign(x, y, words, size=44, color=PINK):
    """A neon sign that reads downwards from (x, y)."""
    height = size * (len(words) + 0.6)
    return [
        halo(x, y + height / 2, size * 3.4, color, 0.36, height / size / 4),
        rect(x - size * 0.75, y, size * 1.5, height, "#171428", r=10),
        neon_line(f"M{x - size * 0.62} {y + 6}h{size * 1.24}v{height - 12}h{-size * 1.24}z", color, 2),
        (neon_text(x, y + size * (i + 0.8), letter, size, color) for i, letter in enumerate(words)),
    ]


def poster(x, y, width=80, height=112, color=ORANGE):
    rng = dice(x, y)
    ink = shade(color, 0.65)
    motif = rng.choice(
        (
            circle(0, -14, 22, ink) + circle(7, -19, 16, color),
            star(0, -14, 27, 11, ink),
            path("M5-44l-24 34h15l-6 26 28-38h-16z", ink),
        )
    )
    return at(
        x + width / 2,
        y + height / 2,
        rect(-38, -53, 80, 112, PANEL, opacity=0.3),
        path("M-40-56h80v98l-13 14h-67z", color),
        path("M40 42l-13 14v-14z", tint(color, 0.5)),
        motif,
        rect(-28, 23, 56, 8, ink),
        rect(-20, 36, 40, 4, ink),
        scale=(width / 80, height / 112),
        rotate=rng.uniform(-3, 3),
    )


def picture(x, y, width=150, height=110, frame_color="#c79a4a"):
    canvas = rect(x, y, width, height, linear(SKY[1], SKY[2], SKY[3]))
    hills = at(
        x,
        y,
        path("M0 100V66l22-24 20 22 24-32 34 40v28z", "#45305f"),
        path("M0 100V84q30-14 56-2t44-4v22z", SURFACE_DARK),
        scale=(width / 100, height / 100),
    )
    return [
        rect(x - 6, y - 2, width + 18, height + 18, PANEL, opacity=0.3),
        rect(x - 9, y - 9, width + 18, height + 18, frame_color, r=2),
        rect(x - 3, y - 3, width + 6, height + 6, shade(frame_color, 0.45)),
        canvas,
        circle(x + width * 0.42, y + height * 0.42, height * 0.13, LAMP),
        hills,
    ]


def clock(x, y, radius=34):
    return at(
        x,
        y,
        circle(3, 4, 34, PANEL, opacity=0.3),
        circle(0, 0, 34, SURFACE_DARK),
        circle(0, 0, 29, CREAM),
        (at(0, 0, rect(-1, -27, 2, 5, SURFACE), rotate=30 * hour) for hour in range(12)),
        line("M-13 8L0 0l9-20", INK, 3),
        scale=radius / 34,
    )


def graffiti(x, y, words, size=60, color=PINK):
    return at(
        x,
        y,
        text(
            0,
            0,
            words,
            size,
            color,
            font=BODY,
            weight=900,
            font_style="italic",
            stroke=shade(color, 0.7),
            stroke_width=size * 0.14,
            stroke_linejoin="round",
        ),
        line(f"M{-size * len(words) * 0.3} 14q{size} 12 {size * len(words) * 0.62} -4m-20 3v18", color, 4),
        rotate=-7,
        opacity=0.62,
    )


def security_camera(x, y, flip=False):
    return at(
        x,
        y,
        rect(-5, -14, 10, 30, SURFACE_DARK, r=2),
        line("M0 4h20l6-10", SURFACE_DARK, 6),
        at(
            30,
            -12,
            rect(-20, -11, 54, 22, QUIET, r=4),
            rect(-20, 3, 54, 8, STEEL, r=3),
            rect(32, -8, 7, 16, INK, r=2),
            halo(-11, -3, 10, "#ff4040", 1),
            rotate=18,
        ),
        flip=flip,
    )


def ribbon(x, y, width, height, color=ACTION, trim="#f0c040"):
    """A banner centred on (x, y), with its ends folded back, for words that celebrate."""
    half, foot, rise = width / 2, height / 2, width / 60
    drop, reach = height * 0.15, half + height * 0.9
    edge = lambda inset, level: f"M{inset - half} {level}Q0 {level - rise} {half - inset} {level}"
    end = path(
        f"M{half - height / 3} {drop - foot}H{reach}L{reach - height / 3} {drop}L{reach} {drop + foot}H{half - height / 3}Z",
        linear(shade(color, 0.3), shade(color, 0.45)),
        ink=5,
    )
    fold = poly([(half - height / 3, foot), (half, foot), (half, foot + drop)], INK)
    band = f"{edge(0, -foot)}V{foot}Q0 {foot - rise} {-half} {foot}Z"
    return at(
        x,
        y,
        mirrored(0, end, fold),
        path(band, linear(tint(color, 0.1), shade(color, 0.3)), ink=5),
        line(edge(14, 14 - foot) + edge(14, foot - 14), trim, 4),
    )
