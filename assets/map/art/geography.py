"""Where the city's water, green and districts lie, in drawing units from its top left corner."""
import math

from solids import ACROSS, DOWN

WIDTH, HEIGHT = 3600, 2025
FAR = 80


def smooth(points, pieces=8):
    """A closed curve through the points."""

    def between(a, b, c, d, t):
        return b + t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a))) / 2

    count = len(points)
    return [
        tuple(between(*(points[(i + k) % count][axis] for k in (-1, 0, 1, 2)), step / pieces) for axis in (0, 1))
        for i in range(count)
        for step in range(pieces)
    ]


class Area:
    """A rounded piece of the map that the street grid stops at."""

    def __init__(self, *points):
        self.outline = smooth(points)
        xs, ys = zip(*self.outline)
        self.bounds = min(xs), min(ys), max(xs), max(ys)

    def distance(self, x, y):
        """To its edge; below 0 inside it. From far away it is only an estimate."""
        left, top, right, bottom = self.bounds
        if (gap := max(left - x, x - right, top - y, y - bottom)) > FAR:
            return gap
        nearest, inside = math.inf, False
        for (x1, y1), (x2, y2) in zip(self.outline, self.outline[1:] + self.outline[:1]):
            dx, dy = x2 - x1, y2 - y1
            along = min(1, max(0, ((x - x1) * dx + (y - y1) * dy) / (dx * dx + dy * dy)))
            nearest = min(nearest, math.hypot(x1 + along * dx - x, y1 + along * dy - y))
            if (y1 > y) != (y2 > y) and x < x1 + (y - y1) / dy * dx:
                inside = not inside
        return -nearest if inside else nearest


# The river and the bay are one piece of water: down the west bank, round the sea, and up the east bank.
WATER = Area(
    (1400, -200),
    (1370, 60),
    (1290, 300),
    (1340, 560),
    (1480, 800),
    (1490, 1040),
    (1440, 1260),
    (1500, 1480),
    (1440, 1680),
    (1180, 1770),
    (800, 1740),
    (420, 1790),
    (100, 1760),
    (-300, 1800),
    (-300, 2300),
    (1800, 2400),
    (3900, 2300),
    (3900, 900),
    (3600, 760),
    (3440, 900),
    (3400, 1160),
    (3290, 1400),
    (3040, 1570),
    (2700, 1620),
    (2380, 1640),
    (2060, 1660),
    (1800, 1570),
    (1670, 1300),
    (1690, 1040),
    (1680, 760),
    (1540, 520),
    (1470, 300),
    (1530, 60),
    (1560, -200),
)
HILLS = Area(
    (-200, -200),
    (600, -240),
    (1100, -100),
    (1060, 130),
    (800, 190),
    (690, 400),
    (700, 640),
    (520, 780),
    (260, 800),
    (40, 900),
    (-200, 800),
)
PARK = Area((1960, 470), (2120, 380), (2330, 430), (2380, 540), (2220, 620), (2060, 690), (1900, 610))
HEATH = Area((2800, -100), (3300, -200), (3800, -100), (3800, 560), (3500, 600), (3250, 500), (2960, 420), (2830, 200))
LAKE = Area((2040, 530), (2130, 470), (2250, 480), (2230, 540), (2140, 560), (2070, 600))
ISLAND = Area((1640, 1900), (1740, 1850), (1860, 1880), (1850, 1950), (1710, 1965))
GREENS = (HILLS, PARK, HEATH)

# A block belongs to the district of the nearest of these.
DISTRICTS = {
    "suburb": [(950, 330), (1150, 120), (150, 1020), (1800, 100), (2300, 60), (150, 1560)],
    "old_town": [(620, 1050), (1050, 800), (450, 1300), (1850, 350), (1200, 1200), (1850, 1150)],
    "midtown": [(2600, 300), (1900, 800), (2200, 1150), (2950, 1080)],
    "downtown": [(2350, 850), (2700, 700), (2650, 950)],
    "strip": [(3200, 720), (3250, 1000)],
    "works": [(900, 1560), (1250, 1520), (2100, 1480), (2450, 1400)],
    "docks": [(2800, 1450), (3100, 1350)],
}


def district_at(x, y):
    return min(DISTRICTS, key=lambda name: min(math.dist((x, y), seed) for seed in DISTRICTS[name]))


def clearance(x, y):
    """How far the point is from the nearest water or green."""
    return min(area.distance(x, y) for area in (WATER, *GREENS))


def blocks():
    """The middle of every block, by column and row."""
    return {
        (column, row): (column * ACROSS, row * DOWN)
        for row in range(-1, HEIGHT // DOWN + 2)
        for column in range(WIDTH // ACROSS + 1)
        if (column + row) % 2 == 0
    }
