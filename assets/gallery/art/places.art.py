"""Two sample places, which show the shared scenery in use."""
from artkit import *
from artkit.scenery import *

GROUND = 730
FLOOR = 740

place(
    "GalleryStreet",
    dusk(GROUND, seed=3), moon(640, 130), skyline(GROUND, seed=3, height=440),
    road(830), pavement(GROUND, 840),
    railings(330, GROUND, 560), tree(470, GROUND + 6), hedge(560, GROUND + 4, 300),
    building(-20, 150, 370, 580, "#54466e"), windows(-10, 210, 350), fire_escape(70, 345, storeys=1),
    door(110, GROUND, height=290, color=TEAL), poster(235, 500), wires(350, 190, 900, 170),
    air_conditioner(1560, 106), building(900, 130, 820, 600), windows(900, 185, 820),
    pipe([(1700, 150), (1700, 720)]),
    shopfront(950, 490, 480, 180, shelf(960, 570, 460), shelf(960, 650, 460)), awning(940, 452, 500, TEAL, drop=44),
    door(1570, GROUND, height=280, color=SURFACE, glazed=True),
    neon_sign(1300, 385, "NIGHT OWL", 54, PINK, border=NEON),
    spill(950, GROUND, 480), spill(1510, GROUND, 120), streak(1300, 860, 300, 130, PINK), puddle(700, 930, 300),
    litter(300, 795, 1200), manhole(330, 900),
    trash_can(870, 760), trash_bags(1730, 765), bench(620, 775), hydrant(1090, 812),
    wall_lamp(110, 388, 770), street_lamp(390, 810, 560),
    vignette())

place(
    "GalleryRoom",
    papered_wall(0, 0, WIDTH, FLOOR, "#44587a"), wainscot(0, FLOOR, WIDTH), wood_floor(FLOOR), ceiling(),
    side_walls(FLOOR, "#44587a"),
    city_window(270, 190, 400, 310), curtains(270, 160, 400, 400), clock(820, 230), picture(760, 330, 120, 150),
    neon_sign(1240, 250, "THE LOW TIDE", 44), shelf(1000, 420, 480, 70, (bottle,)), shelf(1000, 530, 480, 64),
    cooler(1600, FLOOR + 30), security_camera(1645, 140, flip=True),
    rug(480, 870), sofa(470, 800), potted_plant(745, 785, 230), floor_lamp(235, 790),
    counter(1200, 820, 540, 170, "#35304d"), till(1380, 650), stool(1060, 865), stool(1220, 865),
    carton(1620, 880), crate(1720, 900),
    pendant(950, 82, 190, 860), pendant(1530, 82, 190, 860),
    vignette())
