from artkit import sprite_set
from coachwork.views import ICON_SIZE, icon
from fleet import CARS, MOTORCYCLES

sprite_set("CarIcons", ICON_SIZE, [icon(car) for car in CARS.values()])
sprite_set("MotorcycleIcons", ICON_SIZE, [icon(motorcycle) for motorcycle in MOTORCYCLES.values()])
