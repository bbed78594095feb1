from coachwork.views import declare
from fleet import MOTORCYCLES

declare(MOTORCYCLES)
