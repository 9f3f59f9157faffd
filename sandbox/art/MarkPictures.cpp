// Guild marks in two layers, which the game colours; signs of a siege; what townspeople do; frames; pages of the guide.
#include "sandbox/art/Figures.h"
#include "sandbox/art/Pictures.h"
#include "sandbox/content/SampleRows.h"

using namespace stuffs;

namespace {
constexpr Stuff plain{{1, 1, 1}, {0.80f, 0.80f, 0.82f}};

// Only light and dark stay: the colour comes from the guild.
InkSheet uncoloured(InkSheet sheet) {
  for (Color& pixel : sheet.pixels()) {
    const float light = pixel.r * 0.3f + pixel.g * 0.59f + pixel.b * 0.11f;
    const float grey = light < 0.28f ? light * 0.9f : 0.70f + 0.30f * std::min((light - 0.28f) / 0.5f, 1.0f);
    pixel = {grey, grey, grey, pixel.a};
  }
  return sheet;
}

Pencil::Points round(int corners, float radius, float inner, float turned = 0) {
  Pencil::Points outline;
  for (int i = 0; i < corners * 2; ++i) {
    const float angle = (float(i) / float(corners * 2) + turned) * 6.2832f, far = i % 2 ? radius * inner : radius;
    outline.push_back({0.5f + std::sin(angle) * far, 0.5f - std::cos(angle) * far});
  }
  return outline;
}
InkSheet border(int number, int size) {
  constexpr Stuff rim{{1, 1, 1}, {0.72f, 0.72f, 0.75f}}, field{{0.62f, 0.62f, 0.65f}, {0.40f, 0.40f, 0.44f}};
  Layers layers({size, 1, 1, {0.5f, 0.5f}, 0.018f});
  const auto shape = [&](Pencil& p, float radius, Stuff stuff) {
    switch (number) {
      case 0: return p.area(round(2, radius * 1.32f, 1, 0.125f), stuff);  // around a picture of the guild's own
      case 1: return p.disc({0.5f, 0.5f}, radius, stuff);
      case 2: return p.area(round(4, radius * 1.06f, 0.86f), stuff);
      case 3: return p.blob(round(8, radius, 0.86f), stuff);
      case 4: return p.area(round(3, radius * 1.02f, 0.84f, 0.5f), stuff);
      case 5: return p.area(round(2, radius * 1.02f, 0.98f, 0.125f), stuff);
      case 6: return p.area(round(12, radius * 1.02f, 0.88f), stuff);
      case 7: return p.blob(round(5, radius * 1.02f, 0.84f), stuff);
      case 9: return p.area(round(3, radius * 1.04f, 1), stuff);
      case 10: return p.area(round(4, radius * 1.03f, 1, 0.0625f), stuff);
      case 11: return p.blob(round(9, radius * 1.03f, 0.80f), stuff);
      case 12: return p.area(round(6, radius * 1.06f, 0.70f), stuff);
      default: return p.blob(round(6, radius * 1.02f, 0.84f), stuff);
    }
  };
  layers.add([&](Pencil& p) {
    shape(p, 0.470f, rim);
    shape(p, 0.400f, field);
  });
  return layers.sheet;
}

Figure emblem(int number) {
  static const Figure all[] = {monster("호랑이"),
                               zodiac(5),
                               monster("주작"),
                               monster("현무"),
                               zodiac(2),
                               zodiac(10),
                               monster("늑대"),
                               monster("여우"),
                               zodiac(7),
                               monster("멧돼지"),
                               monster("도깨비"),
                               Drawing{things::crossed, plain, plain},
                               Drawing{things::sword, plain, plain},
                               Drawing{things::bow, plain, plain},
                               Drawing{things::fan, plain, plain},
                               Drawing{things::fist, plain, plain},
                               Drawing{things::flame, plain, plain},
                               Drawing{things::bolt, plain, plain},
                               Drawing{things::mountain, plain, plain},
                               Drawing{things::blossom, plain, plain},
                               Drawing{things::moon, plain, plain},
                               Drawing{things::star, plain, plain},
                               Drawing{things::yinYang, plain, ink},
                               Drawing{things::skull, plain, plain}};
  return all[size_t(number - 1) % std::size(all)];
}
constexpr int emblems = 24, borders = 12;

void add(NamedPictures& all, const std::string& name, const Drawing& drawing, int size = 64,
         std::vector<std::string> alsoNamed = {}) {
  all.push_back({name, size, [drawing](int height) { return paint(drawing, height); }, std::move(alsoNamed)});
}
}  // namespace

NamedPictures guildPictures() {
  NamedPictures all;
  for (int i = 1; i <= emblems; ++i)
    all.push_back({fmt::format("MunpaMark_In_{:03}", i), 96, [figure = emblem(i)](int size) {
                     const bool thing = std::holds_alternative<Drawing>(figure);
                     const View view{size, 1, thing ? 0.98f : 0.92f, {0.5f, thing ? 0.5f : 0.36f}, 0.020f};
                     InkSheet sheet = uncoloured(paint(figure, view));
                     if (!thing) keepWithin(sheet, 0.36f);
                     return sheet;
                   }});
  for (int i = 1; i <= borders; ++i)
    all.push_back({fmt::format("MunpaMark_Out_{:03}", i), 96, [i](int size) { return border(i, size); }});
  all.push_back({"BIN_ICON", 96, [](int size) { return border(0, size); }});
  add(all, "Munpa_Friendlyflag", {things::banner, green, gold});
  add(all, "Munpa_Allianceflag", {things::banner, blue, gold});
  add(all, "Munpa_Oppositionflag", {things::banner, red, gold});
  // A siege: the four winds and the middle lend their strength, gates fall, flags rise.
  const auto wind = [&](const char* name, const char* beast, std::vector<std::string> alsoNamed) {
    all.push_back({name, 128, [figure = monster(beast)](int size) { return paint(figure, Cut::Medal, size); },
                   std::move(alsoNamed)});
  };
  wind("SiegeBuff_BackHoe", "백호", {});
  wind("SiegeBuff_yellowdragonIcon", "황룡", {});
  wind("SiegeBuff_JuJagIcon", "주작", {});
  wind("SiegeBuff_HyunmooIcon", "현무", {"SiegeBuff_HyunMoo"});
  add(all, "Siege_SiegeStart", {things::gate, bronze, red, things::crossed}, 128);
  add(all, "Siege_SiegeWaiting", {things::gate, grey, indigo, things::hourglass, gold, wood}, 128);
  add(all, "Siege_SiegeAlmost", {things::gate, grey, indigo, things::exclamation, red}, 128);
  add(all, "Siege_Castle_East", {things::gate, grey, green}, 128);
  add(all, "Siege_Castle_North", {things::gate, grey, ink}, 128);
  add(all, "Icon-Occupy", {things::gate, gold, red, things::banner, red, gold}, 128);
  add(all, "Icon_Siege_Attack", {things::sword, iron, red}, 64);
  add(all, "Icon_Siege_Defence", {things::shield, blue, gold}, 64);
  add(all, "Warp_Att", {things::banner, red, gold, things::sword}, 96);
  add(all, "Warp_Out", {things::gate, grey, indigo, things::arrow, white}, 96);
  constexpr Stuff flags[] = {red, blue, gold, green};
  for (const SampleRow& row : sampleRows("Vovadu_CastleInfo"))
    add(all, row.text("flag"), {things::banner, flags[row.number("index") % 4], gold}, 96);
  return all;
}

namespace {
struct Service {
  int function;  // enum_NpcFuntion
  Drawing drawing;
};
const Service services[] = {{2, {things::flask, red, gold}},
                            {3, {things::book, indigo, ink}},
                            {4, {things::ring, gold, red}},
                            {5, {things::sword}},
                            {6, {things::hammer, iron, gold}},
                            {7, {things::heart, red, white, things::cycle, green}},
                            {9, {things::book, red, ink, things::skull, white}},
                            {10, {things::scroll, paper, ink, things::target, red}},
                            {13, {things::banner, red, gold}},
                            {14, {things::coin, bronze}},
                            {15, {things::up, green}},
                            {100, {things::chest, wood, gold}},
                            {101, {things::speech, white, indigo}},
                            {300, {things::target, red}},
                            {301, {things::list, white}},
                            {400, {things::yinYang, red, blue}},
                            {401, {things::chest, purple, gold, things::question}},
                            {500, {things::gift, red, gold}},
                            {600, {things::gate, grey, indigo}}};

// What a page of the guide explains, first and second.
struct Page {
  const char* name;
  Drawing first, second;
};
const Page pages[] = {
    {"Guide_105_1", {things::flame, blue, white}, {things::flame, blue, white, things::up, green}},
    {"Guide_4_1", {things::sword, steel, gold, things::magnifier, gold}, {things::list, white}},
    {"Guide_4_2", {things::hammer, iron, gold}, {things::bag, leather, gold, things::plus, green}},
    {"Guide_9_1",
     {things::slash, steel, white, things::magnifier, gold},
     {things::fist, skin, red, things::plus, green}},
    {"Guide_9_2", {things::book, indigo, ink, things::star}, {things::book, indigo, ink, things::up, green}},
    {"Guide_12_1", {things::sword, steel, gold, things::gem, red}, {things::sword, gold, red, things::up, green}},
    {"Guide_12_2",
     {things::sword, iron, leather, things::down, red},
     {things::charm, red, gold, things::shield, blue, gold}},
    {"Guide_3_1",
     {things::scroll, paper, ink, things::exclamation, red},
     {things::gift, red, gold, things::check, green}},
    {"Guide_3_2",
     {things::people, blue, red, things::speech, white, indigo},
     {things::scroll, paper, ink, things::check, green}},
    {"Guide_41_1",
     {things::banner, red, gold, things::people, blue, red},
     {things::goldCoins, gold, gold, things::up, green}},
    {"Guide_41_2", {things::gate, grey, indigo, things::crossed}, {things::book, red, ink, things::banner, red, gold}}};

void digit(Pencil& p, int number, Vec2 at, float size, Color color) {
  static const Pencil::Points ways[] = {
      {{-0.14f, -0.20f}, {0.03f, -0.34f}, {0.03f, 0.34f}},
      {{-0.19f, -0.20f}, {0, -0.34f}, {0.19f, -0.18f}, {0.02f, 0.10f}, {-0.20f, 0.32f}, {0.22f, 0.32f}},
      {{-0.18f, -0.28f},
       {0.04f, -0.34f},
       {0.17f, -0.18f},
       {-0.02f, -0.02f},
       {0.19f, 0.15f},
       {0.02f, 0.34f},
       {-0.19f, 0.25f}},
      {{0.10f, 0.34f}, {0.10f, -0.34f}, {-0.21f, 0.12f}, {0.23f, 0.12f}},
      {{0.18f, -0.32f},
       {-0.13f, -0.32f},
       {-0.16f, -0.05f},
       {0.06f, -0.08f},
       {0.18f, 0.12f},
       {0.02f, 0.34f},
       {-0.18f, 0.26f}}};
  const Pencil::Points& way = ways[std::clamp(number, 1, 5) - 1];
  for (size_t i = 0; i + 1 < way.size(); ++i) p.line({at + way[i] * size, at + way[i + 1] * size}, size * 0.14f, color);
  for (const Vec2& corner : way) p.disc(at + corner * size, size * 0.07f, {color, color});
}
void badge(Layers& layers, int number, Vec2 at, float size) {
  layers.add([&](Pencil& p) {
    p.disc(at, size * 0.5f, gold);
    p.disc(at, size * 0.41f, red);
    digit(p, number, at, size * 0.72f, white.light);
  });
}
InkSheet guidePage(const Page& page, int size, float wide) {
  Layers layers({size, wide, 1, {0.5f, 0.5f}, 0.010f});
  layers.add([&](Pencil& p) { p.area({{-0.46f, 0.05f}, {1.46f, 0.05f}, {1.46f, 0.95f}, {-0.46f, 0.95f}}, paper); });
  layers.add(
      [&](Pencil& p) {
        for (const float y : {0.09f, 0.91f}) p.line({{-0.42f, y}, {1.42f, y}}, 0.008f, gold.shade);
        p.line({{0.5f, 0.20f}, {0.5f, 0.80f}}, 0.006f, paper.shade);
      },
      0);
  for (int i = 0; i < 2; ++i) {
    const Drawing& drawing = i ? page.second : page.first;
    const Vec2 at{i ? 0.98f : 0.02f, 0.52f};
    layers.put(drawing.thing, drawing.main, drawing.trim, at, 0.56f);
    if (drawing.mark) layers.put(drawing.mark, drawing.markMain, drawing.markTrim, at + Vec2{0.22f, 0.18f}, 0.27f);
    badge(layers, i + 1, at + Vec2{-0.30f, -0.27f}, 0.17f);
  }
  return layers.sheet;
}

InkSheet box(int size, bool filled, Stuff stuff) {
  Pencil p(size);
  const float rim = 0.06f;
  const Pencil::Points outer{{0.01f, 0.01f}, {0.99f, 0.01f}, {0.99f, 0.99f}, {0.01f, 0.99f}};
  if (filled)
    p.area(outer, {white.light, white.light});
  else
    for (int side = 0; side < 4; ++side) {
      p.place(float(side) * 90);
      p.area({{0.01f, 0.01f}, {0.99f, 0.01f}, {0.99f - rim, 0.01f + rim}, {0.01f + rim, 0.01f + rim}}, stuff);
    }
  return p.sheet();
}
}  // namespace

NamedPictures framePictures() {
  NamedPictures all;
  static constexpr Drawing riceCake{things::riceCake, white, wood};
  addOnce(all, {"NPC_Icon_32", 96, [](int size) { return paint(riceCake, size, Ground::Passive, indigo, gold); }});
  for (const SampleRow& row : sampleRows("Vovadu_NPCInfo"))
    for (const Service& service : services)
      if (service.function == row.number("function"))
        addOnce(all, {row.text("icon"), 96,
                      [&service](int size) { return paint(service.drawing, size, Ground::Passive, indigo, gold); }});
  // Above who has a quest to give, who waits for news of one, who rewards it.
  for (const auto& [kind, color] : {std::pair{"", gold}, {"_Blue", blue}, {"_Special", red}}) {
    add(all, fmt::format("Icon_QuestProcessMark{}", kind), {things::exclamation, color}, 96);
    add(all, fmt::format("Icon_QuestProcessMark01{}", kind), {things::speech, white, color}, 96);
  }
  add(all, "Icon_QuestProcessMark_Question_Yellow", {things::question, gold}, 96);
  add(all, "Icon_QuestProcessMark_Question_Blue", {things::question, blue}, 96);
  for (const Page& page : pages)
    all.push_back({page.name, 280, [&page](int size) { return guidePage(page, size, 2); }, {}, 0, 2});
  for (int i = 1; i <= 5; ++i)
    all.push_back({fmt::format("Icon_ToolTip_No_{}", i),
                   64,
                   [i](int size) {
                     Layers layers({size});
                     badge(layers, i, {0.5f, 0.5f}, 0.92f);
                     return layers.sheet;
                   },
                   {fmt::format("Icon_Party_0{}", i)}});
  for (const bool here : {false, true})  // the pages' dots
    all.push_back({here ? "Icon_ToolTip_On" : "Icon_ToolTip_Off",
                   32,
                   [here](int size) {
                     Pencil p(size);
                     p.disc({0.5f, 0.5f}, 0.40f, here ? gold : ink);
                     return p.sheet();
                   },
                   {here ? "Icon_Page_01" : "Icon_Page_00"}});
  all.push_back({"SlotUI_WhiteBox", 32, [](int size) { return box(size, true, white); }, {}, 8});
  all.push_back({"SlotUI_Box_Line", 64, [](int size) { return box(size, false, gold); }, {}, 8});
  all.push_back({"Boss_Frame_1", 64, [](int size) { return box(size, false, gold); }, {}, 8});
  all.push_back({"SlotUI_shadow_01",
                 32,
                 [](int size) {
                   Pencil p(size);
                   p.area({{0, 0}, {1, 0}, {1, 1}, {0, 1}}, {{0, 0, 0, 0}, {0, 0, 0, 0.8f}});
                   return p.sheet();
                 },
                 {"Sinsu_shadow_01", "Transform_shadow_01"}});
  return all;
}
