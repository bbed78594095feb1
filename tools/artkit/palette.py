"""The game's colours, and the lit and shaded tones of any colour."""

INK = "#15131f"
PANEL = "#0d0b16"
SURFACE_DARK, SURFACE, SURFACE_LIGHT = "#211e33", "#3a3550", "#5a5274"
SKY = ("#1c1b42", "#5b3470", "#d8626a", "#ffb469")
LAMP = "#ffe3a3"
NEON = "#7ff0dd"
TEXT, QUIET = "#f4efe6", "#c9c3d8"
ACTION, MONEY, REWARD = "#b81414", "#4fe06a", "#f0c800"
WHITE, BLACK = "#ffffff", "#000000"

BRICK = "#6e3f4b"
CONCRETE = "#6a6384"
ASPHALT = "#302b45"
WOOD = "#8a5238"
STEEL = "#8b87a6"
GLASS = "#5f88b4"
LEAF = "#2f6b5a"
CREAM = "#efe6d8"
RED, ORANGE, YELLOW, GREEN = "#d9534a", "#e8a13c", "#f2d06b", "#58a868"
TEAL, BLUE, VIOLET, PINK = "#3f9e8f", "#5878c4", "#8f5fc4", "#ff6fa5"


def _channels(color):
    digits = color.lstrip("#")
    return bytes.fromhex(digits if len(digits) == 6 else "".join(2 * digit for digit in digits))


def mix(first, second, amount=0.5):
    """The colour that lies `amount` of the way from the first to the second."""
    return "#" + bytes(round(a + (b - a) * amount) for a, b in zip(_channels(first), _channels(second))).hex()


def shade(color, amount=0.25):
    """The colour out of the light. Shadows lean to the violet of the dusk, never to grey."""
    return mix(color, "#17112e", amount)


def tint(color, amount=0.25):
    """The colour in warm light."""
    return mix(color, "#fff4dc", amount)
