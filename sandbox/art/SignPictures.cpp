// Money, marks, menu and main screen: pictures that the game asks for by fixed names.
#include "sandbox/art/Figures.h"
#include "sandbox/art/Pictures.h"
#include "sandbox/content/SampleRows.h"
#include "ui/badges/BadgeManager_New.h"

using namespace stuffs;

namespace {
struct Sign {
  const char* names;  // the same picture under each, separated by spaces
  Drawing drawing;
  int size = 64;  // about as large as it is shown: halving it twice blurs
};

std::vector<std::string> wordsOf(const std::string& text) {
  std::vector<std::string> words;
  for (size_t from = 0; from < text.size();) {
    const size_t end = std::min(text.find(' ', from), text.size());
    words.push_back(text.substr(from, end - from));
    from = end + 1;
  }
  return words;
}
void add(NamedPictures& all, const Sign& sign) {
  std::vector<std::string> names = wordsOf(sign.names);
  const std::string first = names.front();
  names.erase(names.begin());
  all.push_back({first, sign.size, [drawing = sign.drawing](int size) { return paint(drawing, size); }, names});
}

const Sign money[] = {{"Goods_00 Coin", {things::coin, bronze}},
                      {"Goods_01", {things::silver, steel}},
                      {"Goods_02", {things::gem, red}},
                      {"Goods_04", {things::pill, gold}},
                      {"Mileage", {things::star, gold}},
                      {"Icon_Relic", {things::flame, jade, white}},
                      {"Exp_Icon_Skill", {things::book, indigo, ink, things::star}},
                      {"Icon_Money_Won", {things::won, white, green}},
                      {"ITEM07204", {things::paw, leather, white, things::star}},
                      {"ITEM18003", {things::medal, gold, red}},
                      {"ITEM18004", {things::scroll, paper, ink, things::fist, skin, red}},
                      {"ITEM00001", {things::horseTablet, bronze, gold}}};

const Sign marks[] = {
    {"Icon_Guild Icon-Guild", {things::banner, red, gold}},
    {"Icon_Kaotic_Bead_01", {things::orb, red, gold}, 32},  // dispositions, from the worst to the best
    {"Icon_Kaotic_Bead_02", {things::orb, purple, gold}, 32},
    {"Icon_Kaotic_Bead_03", {things::orb, orange, gold}, 32},
    {"Icon_Kaotic_Bead_07", {things::orb, gold, gold}, 32},
    {"Icon_Kaotic_Bead_04", {things::orb, white, gold}, 32},
    {"Icon_Kaotic_Bead_05", {things::orb, green, gold}, 32},
    {"Icon_Kaotic_Bead_06", {things::orb, blue, gold}, 32},
    {"Icon_WorldBangpa1st", {things::trophy, gold, wood}},
    {"2-3", {things::orb, jade, gold, things::star}},  // gems that are combined
    {"Icon_ExpRestore", {things::book, indigo, ink, things::cycle, green}},
    {"Icon_Worldmap_Plus", {things::plus, white}},
    {"Icon_Worldmap_Minus", {things::minus, white}},
    {"Icon_arrow_Main_On", {things::back, white}},  // folds what stands at the left edge
    {"Icon_arrow_Main_Off", {things::arrow, white}},
    {"Logo_Google Logo_Apple", {things::check, green}},  // with whom the player has signed in
    {"Icon_Lock1 Icon_Lock_2 Icon_Lock_Bundle", {things::lock, gold, steel}},
    {"Icon_Lock2 Icon_Unlock_Bundle", {things::unlock, grey, grey}},
    {"Icon_Mark1", {things::exclamation, white}},
    {"Icon_Quest Icon_Quest_1", {things::scroll, paper, ink, things::exclamation}, 96},
    {"Icon-BossSubjugation_Reward", {things::medal, gold, red, things::skull, white}, 96},
    {"02-15_Icon-Dungeon", {things::trophy, gold, wood}, 96},
    {"Icon_Mark2", {things::question, white}},
    {"Icon_Up AddEffectDots", {things::up, white}},
    {"Icon_Down", {things::down, white}},
    {"Icon_Mission", {things::scroll, paper, ink, things::check, green}},
    {"Icon_PartyLeader", {things::star, gold}},
    {"Icon_PK_buff DecoyShiedIcon", {things::shield, blue, gold}},
    {"Icon_PK_debuff Icon_Dead Icon_npc_boss PvP_Death", {things::skull, white}},
    {"PvP_kill Icon_Kill", {things::sword, steel, red}},
    {"Icon_Berserker", {things::flame, red, gold}},
    {"Icon_Push", {things::speech, white, indigo}},
    {"Icon_PK_Mini_Map_02", {things::skull, white}, 32},
    {"4725KUI_Etc1_white", {things::orb, white, white}, 32},
    {"Icon_Warp_Town Warp_Def Icon_Area", {things::gate, grey, indigo}},
    {"Icon_Warp_Field", {things::mountain, green}},
    {"Icon_Warp_Dungeon Icon_Dungeon2", {things::cave, grey, gold}},
    {"Icon_Warp_Npc", {things::person, indigo, gold}},
    {"Icon_Warp_Monster", {things::skull, white}},
    {"Icon_Sword_S Icon_Sword DecoyHuntingIcon Icon_sword_attack_01 Icon_sword_attack_02 Icon_AK_Melee",
     {things::sword}},
    {"Icon_Bow_S Icon_Bow Icon_archer_attack_01 Icon_archer_attack_02 Icon_AK_Range", {things::bow, wood, gold}},
    {"Icon_Shaman_S Icon_Shaman Icon_sorcerer_attack_01 Icon_sorcerer_attack_02 Icon_AK_Magic",
     {things::talisman, paper, red}},
    {"Icon_Priest_S Icon_Priest Icon_monk_attack_01 Icon_monk_attack_02", {things::beads, wood, gold}},
    {"02-12_Icon-EquipIndex", {things::book, purple, ink, things::star}, 96},  // what a bonus comes from
    {"02-11_Icon-HuntingIndex", {things::book, red, ink, things::skull, white}, 96},
    {"Ability_Icon", {things::up, green}, 96},
    {"02-22_Icon-Transform_0", {things::mask, orange, red}, 96},
    {"02-23_Icon-Pet_0", {things::paw, leather, white}, 96},
    {"Sword_02", {things::sword}, 256},
    {"Knife_02", {things::sabre}, 256},
    {"Spear_02", {things::spear}, 256},
    {"Claw_02", {things::claw, steel, leather}, 256},
    {"Menu_Fortune", {things::wheel, jade, gold, things::star, gold}, 96},
    {"Menu_Awakening", {things::sword, steel, gold, things::star, gold}, 96},
    {"Icon_HardPulse", {things::bell, bronze, gold}, 96},
    {"Image_SoulFire_Brown", {things::flame, orange, white}, 96},
    {"Relic_01", {things::bell, bronze, gold}, 128},
    {"Relic_02", {things::drum, red, gold}, 128},
    {"Relic_03", {things::club, wood, gold}, 128},
    {"Relic_UnactivatedOrb", {things::orb, ink, steel}, 96},
    {"Relic_LowOrb", {things::orb, green, gold}, 96},
    {"Relic_MiddleOrb", {things::orb, blue, gold}, 96},
    {"Relic_HighOrb", {things::orb, red, gold}, 96},
    {"SoulFire_1", {things::flame, blue, white}, 128},
    {"SoulFireOn_0", {things::flame, blue, white}, 96},  // the main screen's button
    {"SoulFire_2", {things::flame, red, white}, 128},
    {"SoulFireOff_0", {things::flame, grey, white}, 96},
    {"SoulFire_3", {things::flame, white, steel}, 128},
    {"SoulFireBlack_1 SoulFireBlack_2 SoulFireBlack_3 SoulFireBlack_4 SoulFireBlack_5 SoulFireBlack_6 SoulFireBlack_7 "
     "SoulFireBlack_8 SoulFireBlack_9 SoulFireBlack_10",
     {things::flame, ink, steel},
     96},
    {"Goblin_Jar", {things::goblinJar, bronze, gold}, 256},
    {"Goblin_JarLid", {things::goblinJarLid, bronze, gold}, 256},
    {"Mapae_01", {things::horseTablet, bronze, gold}, 192},
    {"Mapae_02", {things::horseTablet, ink, steel}, 192},
    {"Mapae_03", {things::horseTablet, steel, gold}, 192},
    {"Mapae_04", {things::horseTablet, leather, white}, 192},
    {"Mapae_05", {things::horseTablet, straw, wood}, 192},
    {"Mapae_06", {things::horseTablet, wood, bronze}, 192},
    {"Mapae_07", {things::horseTablet, iron, white}, 192},
    {"Mapae_08", {things::horseTablet, indigo, white}, 192},
    {"Mapae_09", {things::horseTablet, bronze, red}, 192},
    {"Mapae_10", {things::horseTablet, red, gold}, 192},
    {"Mapae_11", {things::horseTablet, gold, white}, 192},
    {"TraningCave_Clear", {things::check, green}},
    {"TraningCave_Open", {things::crossed}},
    {"TraningCave_Close", {things::lock, grey, steel}},
    {"TrainingPost", {things::trainingPost, straw, wood}, 128},
    {"Icon_TrainingCenter_Scale_S", {things::house, straw, wood}, 128},
    {"Icon_TrainingCenter_Scale_M", {things::house, white, indigo}, 128},
    {"Icon_TrainingCenter_Scale_L", {things::house, white, red}, 128},
    {"Icon_Empty", {things::banner, grey, steel}},
    {"Station_1", {things::house, white, indigo}, 128},
    {"Station_2", {things::house, straw, wood}, 128}};

// The main screen's menu, in the order of the game's own list.
const Drawing menu[] = {{things::pouch, leather, gold},
                        {things::bag, leather, gold},
                        {things::book, indigo, ink},
                        {things::scroll, paper, ink, things::check, green},
                        {things::mask, orange, red},
                        {things::paw, leather, white},
                        {things::pulse, indigo, gold},
                        {things::book, red, ink, things::skull, white},
                        {things::book, green, ink, things::shield, blue, gold},
                        {things::banner, red, gold},
                        {things::crossed},
                        {things::scales, gold, bronze},
                        {things::hammer, iron, gold},
                        {things::pot, ink, gold},
                        {things::trophy, gold, wood},
                        {things::gift, red, gold},
                        {things::letter, paper, red},
                        {things::people, blue, red},
                        {things::calendar, white, red},
                        {things::gate, grey, indigo},
                        {things::speech, white, indigo},
                        {things::wheel, gold, gold},
                        {things::gem, red, gold, things::star},
                        {things::book, purple, ink, things::star},
                        {things::medal, gold, red},
                        {things::scroll, paper, ink, things::target, red},
                        {things::moon, gold, gold, things::star},
                        {things::horseTablet, bronze, gold}};

const Sign mainScreen[] = {{"Base_AttackButton_Sword", {things::sword}, 120},
                           {"Base_AttackButton_Bow", {things::bow, wood, gold}, 120},
                           {"Base_AttackButton_Fan", {things::fan, white, red}, 120},
                           {"Base_AttackButton_Spear", {things::beads, wood, gold}, 120},  // the monk
                           {"Base_AttackButton_Needle", {things::needle}, 120},
                           {"Icon_Menu", {things::list, white}, 96},
                           {"Icon_Menu2", {things::arrow, white}, 96},
                           {"Icon_Auto", {things::cycle, white}, 96},
                           {"Icon_Auto_on", {things::cycle, gold}, 96},
                           {"Icon_PK_off Icon_small_00", {things::crossed, grey, grey}, 96},
                           {"Icon_PK_on DecoyPKIcon", {things::crossed, red, gold}, 96},
                           {"Icon_ride_01", {things::horseTablet, grey, steel}, 96},
                           {"Icon_ride_on_01", {things::horseTablet, bronze, gold}, 96},
                           {"Icon_Etc01", {things::shoes, straw, wood}, 96},
                           {"Icon_Etc02", {things::boot, leather, gold}, 96},
                           {"Icon_Setting", {things::gear, steel}, 96},
                           {"Menu_Transcendence", {things::sword, purple, gold, things::star}, 96},
                           {"Menu_Character", {things::person, red, gold}, 96},
                           {"Menu_Clone", {things::people, jade, steel}, 96},
                           {"Menu_CloneWork", {things::people, jade, steel, things::hourglass, gold, wood}, 96},
                           {"Menu_Camp", {things::shield, blue, gold, things::star}, 96},
                           {"Menu_SeasonPass", {things::medal, gold, green, things::star}, 96},
                           {"Icon_Compass", {things::compass, ink, gold}, 96},
                           {"Menu_MapSave", {things::talisman, paper, red, things::star}, 96},
                           {"eightstone_White", {things::stones, white, white}, 96},
                           {"eightstone_Black", {things::stones, ink, steel}, 96},
                           {"Icon_Search", {things::magnifier, gold}, 96},
                           {"ITEM30001", {things::flask, red, gold}, 96},
                           {"ITEM30006", {things::flask, blue, gold}, 96}};
struct Work {
  const char* name;
  Drawing drawing;
};
const Work works[] = {
    {"Hunting", {things::knife, steel, wood}}, {"Mining", {things::pickaxe}},          {"Logging", {things::axe}},
    {"Herb", {things::herb, green, red}},      {"Fishing", {things::rod, wood, gold}}, {"Farming", {things::sickle}}};
// How good the connection is: so many of four bars, or of the waves around a station at home.
Color signalLight(int step, int grade) { return {1, 1, 1, step < grade - 1 ? 1.0f : 0.25f}; }
InkSheet signalBars(int grade, int size) {
  InkSheet sheet(size, size);
  for (int bar = 0; bar < 4; ++bar) {
    const float x = 0.17f + 0.22f * float(bar), top = 0.66f - 0.16f * float(bar);
    sheet.stroke({{x, 0.86f}, {x, top}}, 0.13f, signalLight(bar, grade), 0);
  }
  return sheet;
}
InkSheet signalWaves(int grade, int size) {
  InkSheet sheet(size, size);
  for (int wave = 0; wave < 4; ++wave) {
    std::vector<Vec2> way;
    for (float angle = -0.8f; angle < 0.81f; angle += 0.1f)
      way.push_back(Vec2{0.5f, 0.82f} + Vec2{std::sin(angle), -std::cos(angle)} * (0.03f + 0.2f * float(wave)));
    sheet.stroke(way, 0.11f, signalLight(wave, grade), 0);
  }
  return sheet;
}
InkSheet greyed(InkSheet icon) {
  for (Color& pixel : icon.pixels()) {
    const float light = pixel.r * 0.3f + pixel.g * 0.6f + pixel.b * 0.1f;
    pixel = lerp(pixel, {light, light, light, pixel.a}, 0.9f) * Color{0.75f, 0.75f, 0.78f, 0.85f};
  }
  return icon;
}
// The trigram of its place is cut into it: many lists show stones without their names.
InkSheet eightStone(Stuff stone, int place, int size) {
  InkSheet icon = paint({things::stone, stone, stone}, size);
  Pencil trigram(size);
  const Color cut = stone == white ? ink.shade : gold.light;
  for (int line = 0; line < 3; ++line) {  // from the top; a bit of the place breaks each
    const float y = 0.37f + 0.13f * float(line);
    const auto bar = [&](float from, float to) { trigram.line({{from, y}, {to, y}}, 0.075f, cut); };
    if (place >> line & 1)
      bar(0.29f, 0.44f), bar(0.56f, 0.71f);
    else
      bar(0.29f, 0.71f);
  }
  icon.add(trigram.sheet());
  return icon;
}
// A body, and the way that its inner power takes through it: one for each group of meridians.
InkSheet meridianBody(size_t group, int size) {
  using Way = Pencil::Points;
  static const std::vector<Way> ways[] = {
      {{{0.50f, 0.17f}, {0.50f, 0.36f}, {0.50f, 0.56f}}},
      {{{0.50f, 0.20f}, {0.50f, 0.04f}}, {{0.50f, 0.22f}, {0.50f, 0.58f}}},
      {{{0.56f, 0.94f}, {0.58f, 0.74f}, {0.57f, 0.52f}, {0.60f, 0.28f}, {0.53f, 0.10f}}},
      {{{0.55f, 0.94f}, {0.54f, 0.72f}, {0.53f, 0.50f}, {0.54f, 0.24f}, {0.52f, 0.12f}}},
      {{{0.58f, 0.90f}, {0.60f, 0.60f}, {0.66f, 0.30f}, {0.54f, 0.08f}}},
      {{{0.56f, 0.90f}, {0.55f, 0.56f}, {0.57f, 0.30f}, {0.51f, 0.18f}}},
      {{{0.40f, 0.46f}, {0.50f, 0.48f}, {0.60f, 0.46f}}, {{0.50f, 0.22f}, {0.50f, 0.62f}}}};
  constexpr Stuff body{{0.62f, 0.72f, 0.90f}, {0.30f, 0.38f, 0.58f}};
  Pencil pencil(size);
  for (const float side : {-1.0f, 1.0f}) {
    const auto x = [side](float away) { return 0.5f + side * away; };
    pencil.line({{x(0.10f), 0.25f}, {x(0.19f), 0.40f}, {x(0.22f), 0.57f}}, 0.065f, body.shade);
    pencil.line({{x(0.05f), 0.54f}, {x(0.075f), 0.74f}, {x(0.07f), 0.94f}}, 0.085f, body.shade);
  }
  pencil.blob({{0.37f, 0.22f}, {0.63f, 0.22f}, {0.60f, 0.42f}, {0.61f, 0.58f}, {0.39f, 0.58f}, {0.40f, 0.42f}}, body);
  pencil.disc({0.5f, 0.11f}, {0.062f, 0.08f}, body);
  for (const Way& way : ways[group]) {
    Way mirrored = way;
    for (Vec2& point : mirrored) point.x = 1 - point.x;
    for (const Way& one : {way, mirrored}) {
      pencil.line(one, 0.018f, gold.light);
      for (const Vec2 point : one) pencil.disc(point, 0.014f, white);
    }
  }
  return std::move(pencil.sheet());
}
}  // namespace

NamedPictures signPictures() {
  NamedPictures all;
  for (size_t group = 0; group < 7; ++group) {
    const auto page = [group](size_t sub) { return fmt::format("Image_GyeongMaek0{}", 3 * group + sub); };
    all.push_back({page(1), 512, [group](int size) { return meridianBody(group, size); }, {page(2), page(3)}});
  }
  for (int grade = 1; grade <= 7; ++grade)
    all.push_back({fmt::format("UI_Grade_{:02}", grade),
                   96,
                   [grade](int size) { return paintGrade(grade, size); },
                   {fmt::format("Transform_Grade_{:02}", grade), fmt::format("Sinsu_Grade_{:02}", grade)},
                   26});
  for (int grade = 1; grade <= 5; ++grade) {
    all.push_back({fmt::format("Wifi_{:02}", grade), 64, [grade](int size) { return signalWaves(grade, size); }});
    all.push_back({fmt::format("LTE_{:02}", grade), 64, [grade](int size) { return signalBars(grade, size); }});
  }
  all.push_back({"Icon_WIFI", 64, [](int size) { return signalWaves(5, size); }});
  all.push_back({"Icon_LTE", 64, [](int size) { return signalBars(5, size); }});
  for (const Sign& sign : money) add(all, sign);
  for (const Sign& sign : marks) add(all, sign);
  constexpr Stuff grades[] = {steel, green, blue, purple, gold, gold};
  for (const SampleRow& row : sampleRows("Vovadu_ZodiacStoneinfo")) {
    const Stuff stone = grades[std::clamp(row.number("grade"), 1, 6) - 1];
    all.push_back({row.text("icon"),
                   192,
                   [stone, animal = zodiac(row.number("type"))](int size) { return paintMedal(animal, size, stone); },
                   {row.text("image")}});
  }
  std::map<std::pair<bool, int>, std::vector<std::string>> alike;  // of all grades, which their frames tell
  for (const SampleRow& row : sampleRows("Vovadu_EightStoneInfo"))
    alike[{row.number("color") != 0, row.number("slot") % 8}].push_back(row.text("icon"));
  for (const auto& [look, names] : alike)
    all.push_back(
        {names.front(),
         192,
         [stone = look.first ? white : ink, place = look.second](int size) { return eightStone(stone, place, size); },
         {names.begin() + 1, names.end()}});
  return all;
}

NamedPictures screenPictures() {
  NamedPictures all;
  for (int i = 0; i < int(std::size(menu)); ++i)
    add(all, {("Menu_" + nameOf(enum_MenuIcon_New(i))).c_str(), menu[i], 96});
  for (const Sign& sign : mainScreen) add(all, sign);
  for (const Work& work : works) {
    const std::string name = fmt::format("Icon_{}_", work.name);
    all.push_back({name + "On", 96, [&work](int size) { return paint(work.drawing, size); }});
    all.push_back({name + "Off", 96, [&work](int size) { return greyed(paint(work.drawing, size)); }});
  }
  return all;
}
