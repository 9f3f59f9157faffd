// Who looks how: a row for each model's name.
#include "ui/services/TextManage.h"
#include "world/look/BuildingLook.h"
#include "world/look/DrawnFigure.h"
#include "world/look/FlagLook.h"
#include "world/look/SpriteLook.h"

namespace {
constexpr Beast dog{.coat = {0.62f, 0.48f, 0.34f},
                    .belly = {0.88f, 0.80f, 0.68f},
                    .leg = 0.27f,
                    .body = 0.145f,
                    .neck = 0.14f,
                    .skull = 0.120f,
                    .muzzle = 0.11f,
                    .ear = 0.09f,
                    .tail = 0.26f,
                    .tailUp = -0.4f,
                    .height = 1.35f},
    wolf{.coat = {0.60f, 0.63f, 0.70f},
         .belly = {0.95f, 0.95f, 0.97f},
         .leg = 0.28f,
         .body = 0.150f,
         .neck = 0.13f,
         .skull = 0.120f,
         .muzzle = 0.12f,
         .ear = 0.13f,
         .tail = 0.34f,
         .tailUp = -0.7f,
         .eyes = {0.98f, 0.78f, 0.25f},
         .shaded = {0.36f, 0.39f, 0.47f},
         .height = 1.55f},
    hare{.coat = {0.82f, 0.74f, 0.62f},
         .belly = {0.97f, 0.94f, 0.88f},
         .leg = 0.12f,
         .body = 0.20f,
         .neck = 0.16f,
         .skull = 0.15f,
         .muzzle = 0.03f,
         .ear = 0.26f,
         .tail = 0.10f,
         .height = 0.85f},
    boar{.coat = {0.56f, 0.38f, 0.25f},
         .belly = {0.70f, 0.53f, 0.38f},
         .leg = 0.20f,
         .body = 0.21f,
         .neck = 0.10f,
         .skull = 0.15f,
         .muzzle = 0.14f,
         .ear = 0.08f,
         .tail = 0.20f,
         .tailUp = -0.7f,
         .tusks = true,
         .mane = true,
         .height = 1.5f},
    fox{.coat = {0.97f, 0.95f, 0.96f},
        .belly = {1, 0.98f, 0.98f},
        .leg = 0.27f,
        .body = 0.145f,
        .neck = 0.20f,
        .skull = 0.12f,
        .muzzle = 0.10f,
        .ear = 0.16f,
        .tail = 0.66f,
        .tails = 9,
        .eyes = {0.9f, 0.2f, 0.25f},
        .shaded = {0.66f, 0.62f, 0.82f},
        .aura = {0.35f, 0.70f, 1, 0.8f},
        .height = 2.4f},
    tiger{.coat = {0.93f, 0.93f, 0.95f},
          .belly = {1, 1, 1},
          .leg = 0.26f,
          .body = 0.165f,
          .neck = 0.10f,
          .skull = 0.140f,
          .muzzle = 0.07f,
          .ear = 0.06f,
          .tail = 0.36f,
          .tailUp = 0.8f,
          .striped = true,
          .eyes = {0.25f, 0.60f, 0.90f},
          .shaded = {0.45f, 0.47f, 0.56f},
          .height = 1.5f},
    blueDragon{.form = Beast::Dragon,
               .coat = {0.30f, 0.62f, 0.86f},
               .belly = {0.93f, 0.96f, 0.88f},
               .body = 0.085f,
               .skull = 0.085f,
               .eyes = {0.98f, 0.85f, 0.35f},
               .shaded = {0.12f, 0.28f, 0.50f},
               .height = 2.1f},
    vermilionBird{.form = Beast::Bird,
                  .coat = {0.93f, 0.33f, 0.20f},
                  .belly = {1, 0.72f, 0.36f},
                  .body = 0.115f,
                  .skull = 0.070f,
                  .eyes = {0.12f, 0.06f, 0.08f},
                  .shaded = {0.56f, 0.12f, 0.14f},
                  .height = 1.9f},
    blackTortoise{.form = Beast::Tortoise,
                  .coat = {0.30f, 0.42f, 0.38f},
                  .belly = {0.72f, 0.74f, 0.56f},
                  .skull = 0.070f,
                  .eyes = {0.98f, 0.80f, 0.30f},
                  .shaded = {0.10f, 0.14f, 0.17f},
                  .height = 1.7f},
    pony{.coat = {0.62f, 0.38f, 0.24f},
         .belly = {0.72f, 0.50f, 0.34f},
         .leg = 0.46f,
         .body = 0.15f,
         .neck = 0.27f,
         .skull = 0.075f,
         .muzzle = 0.16f,
         .ear = 0.03f,
         .tail = 0.34f,
         .tailUp = -0.9f,
         .mane = true,
         .height = 2.2f};

constexpr Beast goblinFire{.form = Beast::Flame,
                           .coat = {0.55f, 0.85f, 1},
                           .belly = {0.97f, 0.98f, 1},
                           .body = 0.19f,
                           .shaded = {0.18f, 0.35f, 0.90f},
                           .aura = {0.45f, 0.75f, 1, 0.8f},
                           .height = 1.3f};

constexpr Beast colored(Beast beast, Color coat, Color belly, Color shaded = colors::clear) {
  beast.coat = coat, beast.belly = belly, beast.shaded = shaded;
  return beast;
}
constexpr Beast orangeTiger = [] {
  Beast wild = colored(tiger, {0.96f, 0.64f, 0.32f}, {1, 0.95f, 0.84f}, {0.64f, 0.30f, 0.14f});
  wild.eyes = {0.96f, 0.76f, 0.24f};
  return wild;
}();
constexpr Beast cloudFox = [] {
  Beast young = colored(dog, {0.97f, 0.66f, 0.36f}, {1, 0.97f, 0.93f}, {0.68f, 0.32f, 0.16f});
  young.ear = 0.13f, young.tail = 0.38f, young.tailUp = -0.5f;
  return young;
}();
constexpr Beast yellowDragon = colored(blueDragon, {0.96f, 0.78f, 0.34f}, {1, 0.96f, 0.84f}, {0.66f, 0.38f, 0.14f}),
                blackDragon = colored(blueDragon, {0.36f, 0.35f, 0.44f}, {0.74f, 0.72f, 0.80f}, {0.13f, 0.12f, 0.18f});
constexpr Beast spottedHorse = [] {
  Beast pale = colored(pony, {0.88f, 0.82f, 0.72f}, {0.95f, 0.92f, 0.86f}, {0.50f, 0.36f, 0.26f});
  pale.spotted = true;
  return pale;
}();
constexpr Beast blackHorse = colored(pony, {0.22f, 0.21f, 0.25f}, {0.34f, 0.32f, 0.36f}),
                whiteHorse = colored(pony, {0.90f, 0.89f, 0.87f}, {0.98f, 0.97f, 0.95f}),
                yellowHorse = colored(pony, {0.86f, 0.68f, 0.38f}, {0.94f, 0.82f, 0.58f}),
                chestnutHorse = colored(pony, {0.46f, 0.24f, 0.15f}, {0.58f, 0.35f, 0.24f}),
                greyHorse = colored(pony, {0.56f, 0.57f, 0.60f}, {0.72f, 0.73f, 0.76f}),
                blueHorse = colored(pony, {0.64f, 0.70f, 0.80f}, {0.76f, 0.81f, 0.88f}, {0.22f, 0.34f, 0.62f}),
                roanHorse = colored(pony, {0.66f, 0.32f, 0.26f}, {0.82f, 0.56f, 0.48f}),
                fireHorse = colored(pony, {0.82f, 0.26f, 0.16f}, {0.96f, 0.55f, 0.28f}),
                heavenlyHorse = colored(pony, {0.98f, 0.86f, 0.52f}, {1, 0.97f, 0.86f});

constexpr Clothes innkeeper{{0.93f, 0.85f, 0.70f}, {0.60f, 0.48f, 0.36f}, {1, 0.97f, 0.90f}, {0.92f, 0.38f, 0.26f}},
    rose{{0.90f, 0.45f, 0.50f}, {0.50f, 0.16f, 0.24f}, {1, 0.97f, 0.90f}, {0.98f, 0.86f, 0.50f}},
    scholar{{0.92f, 0.90f, 0.84f}, {0.58f, 0.56f, 0.54f}, {1, 1, 1}, {0.50f, 0.42f, 0.34f}},
    leaves{{0.56f, 0.80f, 0.44f}, {0.24f, 0.48f, 0.24f}, {1, 0.97f, 0.90f}, {0.93f, 0.85f, 0.70f}},
    apron{{0.66f, 0.42f, 0.28f}, {0.36f, 0.22f, 0.16f}, {0.80f, 0.80f, 0.80f}, {0.36f, 0.50f, 0.78f}},
    general{{0.74f, 0.24f, 0.20f}, {0.36f, 0.10f, 0.10f}, {0.98f, 0.92f, 0.78f}, {0.98f, 0.80f, 0.36f}};
const Clothes villager = inDaylight(clothesOf(0));
constexpr Color jade{0.42f, 0.66f, 0.62f}, vermilion{0.78f, 0.36f, 0.30f};

using Looks = std::map<std::string, FigureLook, std::less<>>;
const Looks& looks() {
  static const Looks all = [] {
    Looks made{{"NPC_Model_0001", {.woman = true, .clothes = innkeeper, .head = Head::Kerchief}},
               {"NPC_Model_0002", {.head = Head::Kerchief}},
               {"NPC_Model_0003", {.clothes = scholar, .head = Head::Grey}},
               {"NPC_Model_0004", {.head = Head::StrawHat}},
               {"NPC_Model_0005", {.job = 4, .clothes = villager, .head = Head::StrawHat}},
               {"NPC_Model_0006", {.woman = true, .clothes = rose, .head = Head::Grey}},
               {"NPC_Model_0007", {.woman = true, .clothes = rose}},
               {"NPC_Model_0008", {.clothes = apron, .head = Head::Grey}},
               {"NPC_Model_0009", {.woman = true, .clothes = leaves, .head = Head::Kerchief}},
               {"NPC_Model_0010", {.woman = true, .clothes = innkeeper}},
               {"NPC_Model_1001", {.beast = &dog}},
               {"NPC_Model_1002", {.beast = &boar}},
               {"NPC_Model_1003", {.job = 1, .clothes = villager, .head = Head::Kerchief}},
               {"NPC_Model_1004", {.job = 1, .goblin = jade, .height = 1.75f}},
               {"NPC_Model_1005", {.job = 1, .goblin = vermilion, .height = 3.2f}},
               {"NPC_Model_1006", {.beast = &hare}},
               {"NPC_Model_1007", {.beast = &orangeTiger}},
               {"NPC_Model_1009", {.beast = &goblinFire}},
               {"NPC_Model_1011", {.beast = &cloudFox}},
               {"Sinsu_Model_01", {.beast = &blueDragon, .sparks = "EFF_Model_Water"}},
               {"Sinsu_Model_02", {.beast = &tiger}},
               {"Sinsu_Model_03", {.beast = &vermilionBird, .sparks = "EFF_Model_Fire"}},
               {"Sinsu_Model_04", {.beast = &blackTortoise}},
               {"Sinsu_Model_05", {.beast = &wolf}},
               {"Sinsu_Model_08", {.beast = &yellowDragon, .sparks = "EFF_Model_Gold"}},
               {"Sinsu_Model_09", {.beast = &blackDragon}},
               {"Transform_Model_01", {.job = 1, .clothes = general, .head = Head::Helmet}},
               {"Transform_Model_02", {.job = 3, .clothes = scholar, .head = Head::Horsehair}},
               {"Transform_Model_03", {.woman = true, .clothes = rose, .beast = &fox}},  // on horseback she is a woman
               {"Transform_Model_04", {.job = 1, .goblin = vermilion, .height = 2.2f}},
               {"Horse_01", {.beast = &pony}},
               {"Horse_02", {.beast = &blackHorse}},
               {"Horse_03", {.beast = &whiteHorse}},
               {"Horse_04", {.beast = &spottedHorse}},
               {"Horse_05", {.beast = &yellowHorse}},
               {"Horse_06", {.beast = &chestnutHorse}},
               {"Horse_07", {.beast = &greyHorse}},
               {"Horse_08", {.beast = &blueHorse}},
               {"Horse_09", {.beast = &roanHorse}},
               {"Horse_10", {.beast = &fireHorse, .sparks = "EFF_Model_Fire"}},
               {"Horse_11", {.beast = &heavenlyHorse, .sparks = "EFF_Model_Gold"}}};
    for (int job = 1; job <= 5; ++job)
      for (const bool woman : {false, true}) made[TextManage::GetModelName(job, woman)] = {.job = job, .woman = woman};
    return made;
  }();
  return all;
}

// What is gathered looks like what it gives, what lends its strength like that strength's sign.
std::string_view iconOf(MODEL_TYPE type, std::string_view name) {
  if (type == MODEL_TYPE::ITEM) return name;
  constexpr std::pair<std::string_view, std::string_view> icons[] = {
      {"NPC_Model_1101", "Item_603"},      {"NPC_Model_1102", "TrainingPost"},
      {"Sinmul_1", "SiegeBuff_BackHoe"},   {"Sinmul_2", "SiegeBuff_yellowdragonIcon"},
      {"Sinmul_3", "SiegeBuff_JuJagIcon"}, {"Sinmul_4", "SiegeBuff_HyunmooIcon"}};
  for (const auto& [model, icon] : icons)
    if (name == model) return icon;
  return "";
}

std::unique_ptr<ModelLook> buildingOf(std::string_view name) {
  const auto house = [](int width, int depth, int variant, float size) {
    return std::make_unique<BuildingLook>(
        MapThing{.kind = MapThing::House, .width = width, .height = depth, .variant = variant}, size);
  };
  if (name == "Castle_Gate_South") return house(5, 3, 0, 1);
  if (name == "Castle_Gate_East") return house(3, 5, 0, 1);
  if (name == "Castle_Tower") return house(3, 3, 0, 1.15f);
  if (name == "Castle_Keep") return house(5, 5, 2, 1.3f);
  return nullptr;
}

}  // namespace

const FigureLook& figureOf(MODEL_TYPE type, std::string_view name) {
  if (const auto look = looks().find(name); look != looks().end()) return look->second;
  static const FigureLook someone;
  switch (type) {
    case MODEL_TYPE::PC: return looks().find("Sword_m")->second;
    case MODEL_TYPE::PET: return looks().find("Sinsu_Model_02")->second;
    case MODEL_TYPE::HORSE: return looks().find("Horse_01")->second;
    default: return someone;
  }
}

std::string_view sparksOf(MODEL_TYPE type, std::string_view name) { return figureOf(type, name).sparks; }

namespace {
// Made when they are first asked for.
template <class Make>
ModelLook& known(const std::string& name, Make make) {
  static auto* all = new std::map<std::string, std::unique_ptr<ModelLook>>;
  std::unique_ptr<ModelLook>& look = (*all)[name];
  if (!look) look = make();
  return *look;
}
}  // namespace

ModelLook& lookOf(MODEL_TYPE type, std::string_view modelName) {
  return known(std::string(1, char('0' + int(type))).append(modelName), [&]() -> std::unique_ptr<ModelLook> {
    if (type == MODEL_TYPE::FLAG)
      return std::make_unique<FlagLook>(modelName.ends_with('L') ? 1.15f : modelName.ends_with('M') ? 1 : 0.85f);
    if (const std::string_view icon = iconOf(type, modelName); !icon.empty())
      return std::make_unique<SpriteLook>(icon, type == MODEL_TYPE::NPC);
    if (std::unique_ptr<ModelLook> building = buildingOf(modelName)) return building;
    return std::make_unique<DrawnFigure>(figureOf(type, modelName));
  });
}

ModelLook& lookOfRider(std::string_view body, std::string_view horse) {
  return known(fmt::format("{} on {}", body, horse), [&] {
    FigureLook look = figureOf(MODEL_TYPE::PC, body);
    look.beast = figureOf(MODEL_TYPE::HORSE, horse).beast;
    look.rides = true;
    look.height = std::min(look.height, FigureLook().height);
    return std::make_unique<DrawnFigure>(look, &lookOf(MODEL_TYPE::PC, body));
  });
}
