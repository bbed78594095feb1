"""The pictures of a vehicle: four views from the street, one from above, its lights, and its list icon."""
from artkit import PANEL, at, blur, frame, glow, linear, poly, sprite_set

from .camera import Camera
from .curves import hull, oblong
from .motorcycle import Motorcycle
from .solids import Solid

# Drawing units to a metre. With 100 to a world unit, a saloon is 6.2 units long in a place and 2.8 on the road.
STREET_SCALE, ROAD_SCALE = 135, 60
MOTORCYCLE_ROAD_SCALE = 80  # Larger than life, or the rider could not be made out.
RESOLUTION = 1.3
# The outlines' width, and the resolution that does them justice. A showroom brings a motorcycle nearer than a car.
LINES, FINE_LINES = (3.4, RESOLUTION), (2.6, 2.1)
STREET_YAWS = (20, 45, 200, 110)
PREVIEW_YAW = 45
STREET_PITCH, STREET_DISTANCE, ROAD_DISTANCE = 11, 17, 400
ICON_SIZE, ICON_YAW = (300, 170), 32
TOUCHING = 0.045  # Solids that overlap by less than this still count as side by side.


def flat(nested):
    if isinstance(nested, Solid):
        return [nested]
    return [solid for part in nested or () for solid in flat(part)]


def extent(points):
    return [(min(values), max(values)) for values in zip(*points)]


def box_round(points, margin):
    (left, right), (top, bottom) = extent(points)
    return [
        round(value) for value in (left - margin, top - margin, right - left + 2 * margin, bottom - top + 2 * margin)
    ]


def is_behind(first, second, camera):
    """Compares two bounding boxes across the planes that part them, or failing that where they overlap least."""
    gaps = [max(a[0] - b[1], b[0] - a[1]) for a, b in zip(first, second)]
    axes = [axis for axis, gap in enumerate(gaps) if gap > -TOUCHING] or [gaps.index(max(gaps))]
    return all(
        (sum(second[axis]) - sum(first[axis]))
        * (camera.position[axis] - (max(first[axis][0], second[axis][0]) + min(first[axis][1], second[axis][1])) / 2)
        > 0
        for axis in axes
    )


def back_to_front(solids, camera):
    boxes = {solid: extent(solid.corners) for solid in solids}
    areas = {solid: extent(camera.flatten(solid.corners)) for solid in solids}
    ordered, seen = [], set()

    def place(solid):
        seen.add(solid)
        for other in solids:
            overlaps = all(a[0] < b[1] and b[0] < a[1] for a, b in zip(areas[solid], areas[other]))
            if other not in seen and overlaps and is_behind(boxes[other], boxes[solid], camera):
                place(other)
        ordered.append(solid)

    for solid in solids:
        if solid not in seen:
            place(solid)
    return sorted(ordered, key=lambda solid: solid.layer)


class View:
    """A vehicle as one camera sees it."""

    def __init__(self, vehicle, solids, camera):
        self.vehicle, self.camera = vehicle, camera
        self.solids = back_to_front(flat(solids), camera)
        half = vehicle.width / 2 + 0.1
        self.ground = camera.flatten((x, y, 0) for x, y in oblong(-0.08, -half, vehicle.length + 0.08, half, 0.5))

    def box(self, margin):
        return box_round(self.ground + self.camera.flatten(p for solid in self.solids for p in solid.corners), margin)

    def drawing(self, ink):
        yield blur(ink * 1.3, poly(self.ground, PANEL, opacity=0.62))
        yield (solid.outline(self.camera, ink) for solid in self.solids)
        for solid in self.solids:
            yield solid.outline(self.camera, ink * 0.36)
            yield solid.paint(self.camera)

    def frame(self, ink):
        return frame(self.box(4 * ink), list(self.drawing(ink)), pivot=(0, 0))

    def lights(self):
        lamps = [lamp for solid in self.solids for lamp in solid.lamps(self.camera)]
        spread = self.vehicle.width / 2 + 0.35
        pool = self.camera.flatten((x, y, 0) for x, y in oblong(-1.7, -spread, -0.45, spread, 0.5))
        fade = linear((0, "#ffe3a3", 0), (1, "#fff4dc", 0.34), to=(1, 0))
        beam = hull([point for points, _ in lamps for point in points] + pool)
        return frame(
            box_round(beam, 32),
            blur(9, poly(pool, "#ffe3a3", opacity=0.26)),
            blur(16, poly(beam, fade)),
            [glow(9, poly(points, color)) + poly(points, "#ffffff", opacity=0.85) for points, color in lamps],
            pivot=(0, 0),
        )


def street_view(vehicle, yaw):
    distance = max(STREET_DISTANCE, 3.5 * vehicle.length)
    return View(vehicle, vehicle.solids(), Camera(vehicle.length, yaw, STREET_PITCH, distance, STREET_SCALE))


def road_view(vehicle):
    """Drawn at the street's scale and then shrunk, so that its lines keep their proportions."""
    ridden = isinstance(vehicle, Motorcycle)
    solids = [vehicle.solids(), ridden and vehicle.rider()]
    view = View(vehicle, solids, Camera(vehicle.length, 0, 90, ROAD_DISTANCE, STREET_SCALE))
    shrink = (MOTORCYCLE_ROAD_SCALE if ridden else ROAD_SCALE) / STREET_SCALE
    return frame(
        [round(value * shrink) for value in view.box(24)], at(0, 0, list(view.drawing(6)), scale=shrink), pivot=(0, 0)
    )


def declare(fleet):
    """The sprite set of each vehicle, in the order of the game's EVehicleRotation, with the lights last. A vehicle that
    is only scenery uses the first view as a sprite of its own, and leaves the others unloaded; so does one that
    is only ever seen on the road, with the view from above."""
    for key, vehicle in fleet.items():
        views = {yaw: street_view(vehicle, yaw) for yaw in STREET_YAWS}
        ink, resolution = FINE_LINES if isinstance(vehicle, Motorcycle) else LINES
        top = road_view(vehicle)
        pictures = [view.frame(ink) for view in views.values()] + [top, views[PREVIEW_YAW].lights()]
        sprite_set(f"{key}-views", None, pictures, resolution=resolution)
        sprite_set(f"{key}-parked", None, pictures[:1], resolution=resolution)
        sprite_set(f"{key}-top", None, [top], resolution=RESOLUTION)


def icon(vehicle):
    view = street_view(vehicle, ICON_YAW)
    left, top, width, height = view.box(14)
    scale = min(ICON_SIZE[0] / width, ICON_SIZE[1] / height)
    return at(
        ICON_SIZE[0] / 2 - (left + width / 2) * scale,
        ICON_SIZE[1] / 2 - (top + height / 2) * scale,
        list(view.drawing(2 / scale)),
        scale=scale,
    )
