#pragma once
#include "sandbox/art/Pencil.h"

// Everything that the icons show, each drawn once: as an item, as what a skill does, on a menu button.
using Thing = void(Pencil& p, Stuff main, Stuff trim);
namespace things {
// what one fights and works with
Thing sword, sabre, bow, fan, beads, rifle, gauntlet, claw, needle, spear, shield, axe, knife, pickaxe, rod, sickle,
    hoe, arrows;
// what one wears
Thing hat, helmet, robe, trousers, shoes, necklace, bracelet, ring, belt, norigae, glove, pauldron, armband, mirror;
// what one uses up
Thing flask, bottle, bowl, pill, banner, talisman, book, ticket, scroll, letter, key, candle, bait;
// materials
Thing stone, gem, orb, drop, ingot, cloth, thread, herb, hide, horn, jadePiece, charm, log, fish, meat, bone, egg, ore;
// what holds other things
Thing chest, bundle, pouch, bag, gift;
Thing riceCake, soup, pot, goblinJar, goblinJarLid;
// money and marks of honour
Thing coin, silver, goldCoins, won, medal, horseTablet, blossom, leaf, camellia;
// forces
Thing heart, flame, bolt, snow, wind, star, skull, eye, spiral, sleep, chain, poison, cross, up, down, hourglass, slash,
    fist, boot, burst, halo, target, mask, paw, bell, drum, club, pulse;
// places and people
Thing gate, house, mountain, cave, people, person, speech, calendar, trophy, scales, hammer, wheel, stones, check,
    question, exclamation, lock, unlock, crossed, list, gear, arrow, back, compass, moon, web, trainingPost, plus,
    minus, cycle, magnifier, yinYang;
}  // namespace things
