"""Every vehicle's shape, under its catalog id. A vehicle's place in its list is its IconIndex in the catalog."""
from .everyday import EVERYDAY
from .exotic import EXOTIC
from .motorcycles import MOTORCYCLES
from .service import SERVICE

CARS = dict(sorted((EVERYDAY | EXOTIC | SERVICE).items()))
