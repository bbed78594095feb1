from coachwork.views import declare
from fleet import EXOTIC

declare(EXOTIC)
