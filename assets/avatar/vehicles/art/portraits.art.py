"""Large pictures of a few cars, seen from low and near, for the screens before the game."""
from artkit import sprite_set
from coachwork.camera import Camera
from coachwork.views import STREET_SCALE, View
from fleet import CARS

INK_WIDTH = 2.6


def view(key, yaw, pitch, distance):
    car = CARS[key]
    return View(car, car.solids(), Camera(car.length, yaw, pitch, distance, STREET_SCALE))


def portrait(name, seen, resolution):
    """#0 is the car, and #1 its lights."""
    sprite_set(name, None, [seen.frame(INK_WIDTH), seen.lights()], resolution=resolution)


showpiece = view("00_028", 22, 7, 15)
sprite_set("MainMenu-CarSprite", None, [showpiece.frame(INK_WIDTH)], resolution=1.8)
sprite_set("MainMenu-CarLightsSprite", None, [showpiece.lights()])

portrait("GetawayProfile", view("00_028", 180, 3, 30), 1)
portrait("PoliceProfile", view("00_052", 180, 3, 30), 1)
portrait("RacerPortrait", view("00_020", 52, 7, 9), 2.2)
portrait("PolicePortrait", view("00_054", 62, 6, 11), 1.2)
portrait("LimousinePortrait", view("00_015", 24, 6, 13), 1.6)
portrait("SmugglerPortrait", view("00_009", 36, 5, 13), 1.4)
