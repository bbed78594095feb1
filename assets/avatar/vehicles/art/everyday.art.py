from coachwork.views import declare
from fleet import EVERYDAY

declare(EVERYDAY)
