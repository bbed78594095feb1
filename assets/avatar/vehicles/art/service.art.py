from coachwork.views import declare
from fleet import SERVICE

declare(SERVICE)
