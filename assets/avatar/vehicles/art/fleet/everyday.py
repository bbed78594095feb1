"""The cars of the city's streets, from the cheapest runabout to a tuned saloon."""
from coachwork import rims
from coachwork.car import BRIGHTWORK, Cabin, Car
from coachwork.curves import oblong
from coachwork.details import CHROME, Side, Top
from coachwork.extras import *
from coachwork.solids import SLAB


def saloon(color, roof=None, **style):
    return Car(color, [(0, 0.7), (0.25, 0.8), (1.4, 0.9), (3.7, 0.92), (4.5, 0.9), (4.62, 0.8)], 1.78, (0.85, 3.6),
               Cabin((1.3, 1.95, 3.15, 3.75), 1.42, (2.5,), softness=0.15, color=roof), softness=0.15, taper=0.9,
               **style)


def muscle(color, stripe):
    return Car(color, [(0, 0.76), (0.15, 0.84), (1.8, 0.9), (3.0, 0.88), (3.7, 0.97), (4.8, 0.9)], 1.92, (0.9, 3.7),
               Cabin((1.8, 2.35, 3.1, 4.35), 1.32, (3.0,), quarter=0.42), wheel=0.36, taper=0.94, face="quad",
               bumper=BRIGHTWORK, rim=rims.spokes(5, size=0.62, width=0.2),
               extras=[stripes(stripe), scoop(0.75, 1.5, stripe), ducktail(stripe), side_pipes(1.45, 3.1, 0.22)])


EVERYDAY = {
    "00_001": Car("#e9c23f", [(0, 0.66), (0.18, 0.8), (0.85, 0.92), (3.2, 0.96), (3.3, 0.88)], 1.6, (0.62, 2.72),
                  Cabin((0.78, 1.35, 2.85, 3.24), 1.5, (2.15,), lean=0.22), wheel=0.29, taper=0.88,
                  rim=rims.dish(), extras=[band(1.0, 2.35, 0.46, 0.53, "#2c293c")]),
    "00_002": Car("#7cc7b2", [(0, 0.5), (0.3, 0.88), (1.15, 1.0), (3.1, 1.0), (3.55, 0.82), (3.8, 0.52)], 1.3,
                  (0.68, 3.0), Cabin((1.1, 1.55, 2.5, 3.3), 1.56, (2.2,), softness=0.6, lean=0.16, width=0.9, drop=0),
                  softness=0.45, taper=0.6, face="blank", bumper=BRIGHTWORK, track=0.88,
                  rim=rims.dish("#efe6d8", 0.5, 0, whitewall=True), extras=[mudguards(), bug_eyes(0.2, 0.62, 0.8)]),
    "00_003": Car("#d8402f", [(0, 0.66), (0.15, 0.76), (1.15, 0.88), (3.75, 0.92), (3.85, 0.84)], 1.72, (0.75, 3.15),
                  Cabin((1.1, 1.7, 3.25, 3.78), 1.38, (2.5,), quarter=0.32, softness=0.12), softness=0.12, taper=0.92,
                  clearance=0.17, face="quad", rim=rims.spokes(8, width=0.09),
                  extras=[band(1.2, 2.7, 0.3, 0.4, "#15131f"), scoop(2.95, 3.3, "#2c293c", 0.52, on_roof=True)]),
    "00_004": Car("#2f8fd0", [(0, 0.56), (0.3, 0.7), (1.55, 0.86), (3.9, 0.92), (4.4, 0.88)], 1.8, (0.92, 3.42),
                  Cabin((1.45, 2.15, 2.95, 4.0), 1.28, (2.85,), quarter=0.3), clearance=0.17, face="sharp", bumper=None,
                  extras=[stripes("#f4efe6"), ducktail()]),
    "00_005": Car("#e2622b", [(0, 0.6), (0.3, 0.74), (1.4, 0.88), (3.7, 0.96), (4.45, 0.96), (4.5, 0.86)], 1.84,
                  (0.9, 3.55), Cabin((1.3, 2.05, 3.05, 3.85), 1.33, (2.75,), color="#2c293c"), clearance=0.14,
                  wheel=0.34, face="sharp", bumper=None, taper=0.86, rim=rims.spokes(6, rims.BLACK, 0.78),
                  extras=[wing(0.24, "#2c293c"), livery(Top(0.2, 1.25, (-0.7, 0.7), "#2c293c")),
                          band(1.35, 3.1, 0.28, 0.36, "#2c293c", 0.1)]),
    "00_006": saloon("#b9b4a6", rim=rims.dish(holes=8), extras=[band(1.3, 3.15, 0.48, 0.53, "#2c293c")]),
    "00_007": Car("#2f8a5c", [(0, 0.56), (0.25, 0.74), (1.6, 0.84), (3.2, 0.84), (3.85, 0.66)], 1.62, (0.72, 3.02),
                  wheel=0.31, clearance=0.17, softness=0.4, face="round", bumper=BRIGHTWORK, rim=rims.wires(),
                  extras=[stripes("#efe6d8", (0, 0.16)), cockpit(1.65, 2.8, "#b5763f")]),
    "00_008": Car("#5d7fa8", [(0, 0.72), (0.2, 0.82), (1.35, 0.9), (4.75, 0.92), (4.8, 0.86)], 1.8, (0.85, 3.7),
                  Cabin((1.3, 1.9, 4.45, 4.76), 1.44, (2.55, 3.5), softness=0.12, quarter=0.08), softness=0.12,
                  taper=0.92, bumper=BRIGHTWORK, rim=rims.dish(holes=0),
                  extras=[livery(Side(oblong(0.4, 0.46, 4.55, 0.72, 0.06), "#9a6238", edge=0.012)),
                          roof_rack("#b8483c")]),
    "00_009": muscle("#6b3fb0", "#f4efe6"),
    "00_010": Car("#b5533c", [(0, 0.95), (0.15, 1.08), (1.35, 1.14), (5.0, 1.12)], 1.9, (0.88, 3.9),
                  Cabin((1.35, 1.75, 2.75, 2.92), 1.78, quarter=0.12, lean=0.2, softness=0.14, color="#efe6d8"),
                  wheel=0.39,
                  clearance=0.34, section=SLAB, taper=0.94, face="round", bumper=BRIGHTWORK,
                  rim=rims.dish("#efe6d8", 0.55),
                  extras=[band(0.3, 4.85, 0.84, 0.95, "#efe6d8"), load_bed(3.05)]),
    "00_011": Car("#e889a8", [(0, 0.72), (0.2, 0.82), (1.7, 0.84), (5.2, 0.8), (5.35, 0.7)], 1.96, (0.95, 4.0),
                  Cabin((1.65, 2.1, 3.35, 3.95), 1.3, (2.8,), color="#f4efe6", quarter=0.1, softness=0.3),
                  clearance=0.13,
                  taper=0.94, face="quad", bumper=BRIGHTWORK, rim=rims.dish(size=0.52, holes=0, whitewall=True),
                  extras=[fins(3.9, 0.3), livery(Side([(1.5, 0.6), (5.15, 0.52), (5.15, 0.72)], "#f4efe6",
                                                      edge=0.01))]),
    "00_012": Car("#eeeaf2", [(0, 0.68), (0.25, 0.8), (1.2, 0.93), (3.9, 1.0), (4.05, 0.92)], 1.82, (0.82, 3.25),
                  Cabin((1.12, 1.8, 3.0, 3.6), 1.44, (2.5,), quarter=0.3), clearance=0.23, wheel=0.35, taper=0.9,
                  rim=rims.spokes(10, rims.GOLD, width=0.07),
                  extras=[band(1.25, 2.9, 0.34, 0.8, "#2f5fd0", 0.5), roundel("7", 2.05, 0.58),
                          stripes("#2f5fd0", (0, 0.3)),
                          wing(0.38, "#2f5fd0"), scoop(1.95, 2.4, half=0.16, on_roof=True), spot_lamps(0.45)]),
    "00_013": Car("#e08a2e", [(0, 0.95), (0.12, 1.12), (4.2, 1.12), (4.28, 1.0)], 1.8, (0.85, 3.3),
                  Cabin((0.12, 0.48, 4.0, 4.22), 1.92, (1.35, 2.25, 3.15), color="#efe6d8", lean=0.14, width=0.94,
                        drop=0,
                        quarter=0.12), clearance=0.26, section=SLAB, face="round", bumper="#efe6d8", taper=0.86,
                  rim=rims.dish("#efe6d8", 0.56, 0), extras=[roof_rack()]),
    "00_014": Car("#3f6f66", [(0, 0.88), (0.2, 1.02), (1.3, 1.12), (4.55, 1.16), (4.65, 1.05)], 1.92, (0.9, 3.68),
                  Cabin((1.2, 1.85, 4.15, 4.58), 1.76, (2.6, 3.5), lean=0.24), wheel=0.4, clearance=0.3, taper=0.88,
                  rim=rims.spokes(6, width=0.16), extras=[band(1.35, 3.2, 0.3, 0.48, "#2c293c"), roof_rack()]),
    "00_015": Car("#5a1f38", [(0, 0.88), (0.15, 0.96), (1.8, 1.0), (4.4, 0.98), (5.4, 0.9), (5.5, 0.78)], 1.96,
                  (0.9, 4.3), Cabin((1.75, 2.35, 4.0, 4.65), 1.52, (3.1,), quarter=0.5, color="#cfc8d8"), wheel=0.38,
                  taper=0.92, face="temple", bumper=BRIGHTWORK, rim=rims.spokes(14, size=0.76, width=0.05),
                  extras=[livery(Top(0.05, 1.72, (-0.75, 0.75), "#cfc8d8"),
                                 Side(oblong(1.4, 0.3, 3.8, 0.35), CHROME))]),
    "00_017": Car("#a89a5b", [(0, 1.12), (0.1, 1.2), (1.3, 1.25), (4.0, 1.25)], 1.56, (0.66, 3.2),
                  Cabin((1.3, 1.46, 3.88, 3.98), 1.95, (2.4, 3.1), softness=0.07, lean=0.08, width=0.94, drop=0,
                        quarter=0.1,
                        color="#3a3550"), wheel=0.46, clearance=0.5, softness=0.06, section=SLAB, taper=0.96,
                  face="round",
                  track=1.04, rim=rims.dish(rims.BLACK, 0.52, 8),
                  extras=[mudguards("#2c293c", boards=False), bull_bar, spare_wheel, spot_lamps(1.96, 1.55)]),
    "00_026": saloon("#f2b91f", rim=rims.dish(rims.BLACK), bumper=BRIGHTWORK, face="quad",
                     extras=[chequers(1.3, 3.1, 0.54), roof_sign("#fff4dc")]),
    "00_028": muscle("#d9a62e", "#15131f"),
}
