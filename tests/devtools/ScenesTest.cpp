// The tools that have a scene of their own.
#include <cstdlib>

#include "data/TableRegistry.h"
#include "data/characters/TextData_PCInfo.h"
#include "devtools/maptool/MapTool.h"
#include "devtools/maptool/PrefabSpawner.h"
#include "devtools/maptool/ToolInput.h"
#include "devtools/scenes/AnimationTool.h"
#include "devtools/scenes/AnimatorOverride.h"
#include "devtools/scenes/TestInfiniteScroll2.h"
#include "devtools/scenes/ToolCamera.h"
#include "engine/Engine.h"
#include "engine/TempFolder.h"
#include "engine/services/Background.h"
#include "features/draws/screen/UICon_Gacha.h"
#include "sandbox/content/SampleContent.h"
#include "startup/BuildSettings.h"
#include "startup/DataHolder.h"
#include "support/Client.h"
#include "world/look/WorldView.h"
#include "world/map/MapObject.h"
#include "world/map/Tiles.h"

namespace {
struct ToolScene : Client, testing::WithParamInterface<std::string> {};

TEST_P(ToolScene, OpensAndEveryButtonDoesItsWork) {
  const char* const pictures = std::getenv("PICTURES");  // a folder, to look at them all
  if (pictures) {
    Engine::drawBehindCanvases(drawWorld);
    Engine::start(Painter::memory(1600, 900));
  }
  Scenes::loadNow(GetParam());
  EXPECT_EQ(Scenes::active(), GetParam());
  advance(0.5);
  EXPECT_FALSE(Log::has("the layout of"));  // it lacks something
  if (pictures) {
    for (int i = 0; i < 4; ++i) frame(), Background::finish();
    Engine::snapshot(std::string(pictures) + "/" + GetParam() + ".png");
    Engine::start(nullptr);
  }
  std::vector<Ref<View>> views;
  for (View* view : Scenes::all<View>(false))
    if (!dynamic_cast<ToolMenu*>(view)) views.push_back(view);
  for (const Ref<View>& view : views)
    for (const View::Operation& operation : view->operations())
      for (int i = 0; i < std::max(operation.count, 1); ++i) {
        Log::forget();
        view->call(operation.name, {i, {}});
        advance(0.3);
        for (const Log::Line& line : Log::recent())
          EXPECT_NE(line.type, LogType::Exception) << operation.name << " " << i << ": " << line.text;
      }
}
INSTANTIATE_TEST_SUITE_P(All, ToolScene, testing::ValuesIn(devtools::toolScenes()),
                         [](const auto& one) { return one.param; });

TEST_F(Client, ToolsReadTheContentThatLiesInAFolder) {
  const TempFolder folder;
  BuildSettings settings;
  settings.packageFolder = folder.path();
  settings.tableKey = "00112233445566778899aabbccddeeff", settings.tableIv = "0123456789abcdef";
  BuildSettings::use(settings);
  folder.write("en_textdata", SampleContent::textDataPackage(settings.tableKey, settings.tableIv));
  folder.write("npc_info", ContentPackage::pack({{"HyangDan", "record", R"({"type": "NPCInfo"})"}}));
  folder.write("notes.txt", "no package");
  tables::clearAll();
  Scenes::loadNow("Tool_Content");
  EXPECT_FALSE(TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo.empty());
  EXPECT_TRUE(DataHolder::Instance().AssetBundle_NPCInfo->find("HyangDan", "record"));
  frames(2);
  click("ClickKind", 3);
  EXPECT_EQ(text("Text_Name"), "HyangDan");
  EXPECT_TRUE(text("Text_Read").starts_with("NPCInfo")) << "the game can read it";
  BuildSettings::use({});
  delete std::exchange(DataHolder::instance, nullptr);
}

TEST_F(Client, PartsAreCountedToTheLastAndBegunAnew) {
  Scenes::loadNow("Tool_PC");
  frames(2);
  const auto counts = [&](const char* part, const char* label) {
    std::string all;
    for (int i = 0; i < 5; ++i) click(part), all += text(label);
    return all;
  };
  EXPECT_EQ(counts("rotationChest", "Text_Part0"), "12012");
  EXPECT_EQ(counts("rotationShield", "Text_Part2"), "12301");
  EXPECT_EQ(counts("rotationBow", "Text_Part5"), "12345");
}

TEST_F(Client, TheWorldComesBackToItsOriginWithTheCamera) {
  SceneObject& world = SceneObject::create("World");
  Camera& camera = SceneObject::create("Camera").add<Camera>();
  MoveWorld& moves = world.add<MoveWorld>();
  moves.cam = camera;
  camera.object().setPosition({60, 5, 80});
  moves.onFrame();
  EXPECT_EQ(world.position().x, 0);
  camera.object().setPosition({61, 5, 80});
  moves.onFrame();
  EXPECT_EQ(world.position().x, -61);
  EXPECT_EQ(world.position().z, -80);
}

TEST_F(Client, ANewModelsClipsTakeTheirNames) {
  auto& clips = SceneObject::create("Model").add<SetAnimatorOverride_NPC>();
  clips._OverrideController = clips.object().add<AnimationController>();
  for (int i = 0; i < 42; ++i) clips.animationClips.push_back({.length = float(i + 1)});
  clips.Override();
  const std::pair<const char*, float> places[] = {{"HyangDan_000000_Atk_NE", 2},
                                                  {"HyangDan_000000_Dying", 9},
                                                  {"HyangDan_000000_Hit_E", 10},
                                                  {"HyangDan_000000_Walk_W", 41}};
  for (const auto& [name, place] : places) {
    clips._OverrideController->play(name);
    EXPECT_EQ(clips._OverrideController->current().length, place + 1) << name;
  }
}

TEST_F(Client, OneToolLeadsToAnother) {
  Scenes::loadNow("Tool_PC");
  frames(2);
  click("SceneChange");
  frames(2);
  EXPECT_EQ(Scenes::active(), "Tool_Portrait");
  Scenes::findComponent<ToolMenu>()->Dropdown_Scene.value(0);
  frames(2);
  EXPECT_EQ(Scenes::active(), "Tool_Isometric");
}

TEST_F(Client, ADrawIsTimedUntilItsPiecesLieThere) {
  SampleContent::load();
  Scenes::loadNow("Tool_Gacha");
  frames(2);
  click("Open", 0);
  advance(1);
  const std::string running = text("Text_Time");
  advance(60);
  const std::string whole = text("Text_Time");
  EXPECT_NE(running, whole);
  EXPECT_LT(std::atof(whole.c_str()), 50);
  EXPECT_TRUE(shown<UICon_Gacha>()->_ResultCon->activeSelf());
}

TEST_F(Client, SetsOfFiguresAreSteppedThroughByTheirKind) {
  SampleContent::load();
  Scenes::loadNow("Tool_PC");
  frames(2);
  const auto refuses = [&](const char* step) {
    const std::string before = text("Text_ControllerName");
    click(step);
    const std::string why = text("Text_ControllerName");
    advance(2.1);
    EXPECT_EQ(text("Text_ControllerName"), before) << step;
    return why;
  };
  EXPECT_EQ(refuses("PrevPCSet"), "이전 PCSet이 없습니다.");
  EXPECT_EQ(refuses("NextNPCSet"), "NPCSet 상태가 아닙니다.");
  click("NextPetSet");  // beasts come to both
  click("NextPCSet");
  EXPECT_TRUE(text("Text_ControllerName").starts_with("2 / 10")) << text("Text_ControllerName");
  click("NPCSetting");
  EXPECT_EQ(refuses("NextPCSet"), "PCSet 상태가 아닙니다.");
}

TEST_F(Client, AMapIsLaidOutWithTheFinger) {
  SampleContent::load();
  Scenes::loadNow("Tool_Fly");
  frames(2);
  PrefabSpawner& tool = *Scenes::findComponent<PrefabSpawner>();
  const Ref<SceneObject> people = Scenes::find("People");
  const size_t before = people->children().size();
  const auto tapGround = [&] {
    Pointer::down(0, {1200, 300});
    Pointer::up(0, {1200, 300});
    frame();
  };
  tapGround();
  ASSERT_EQ(people->children().size(), before + 1);
  EXPECT_EQ(people->children().back()->get<NPCRegenContainer>()->NPC, tool._ModelSetter->figure().NPC);
  tapGround();
  EXPECT_EQ(people->children().size(), before) << "he is taken away again";
  click("ClickTaps");
  tapGround();
  EXPECT_TRUE(text("Text_Tile").ends_with("Block"));
  tapGround();
  EXPECT_FALSE(text("Text_Tile").ends_with("Block"));
  MapObject::now()->lay(MapPlan::read(R"({"ground": ["."]})"));
  tapGround();
  EXPECT_FALSE(text("Text_Tile").ends_with("Block")) << "the server counts tiles from the first one";
}

TEST_F(Client, TheGridComesToRestOnAWholeLine) {
  Scenes::loadNow("Tool_Grid");
  frames(2);
  auto& grid = *Scenes::findComponent<TestInfiniteScroll2>();
  EXPECT_EQ(grid.MaxLine(), 29);
  const auto throwIt = [&](float way, int rests = 0) {
    const Vec2 from = grid.object().screenRect().center();
    Pointer::down(0, from);
    for (int i = 1; i <= 4; ++i) Pointer::move(0, from + Vec2{0, way * float(i)}), frame();
    frames(rests);
    Pointer::up(0, from + Vec2{0, way * 4});
    advance(4);
    EXPECT_TRUE(grid.rests());
  };
  throwIt(30);
  EXPECT_GT(grid.CurrentLine(), 2);
  EXPECT_EQ(grid.object().children()[0]->control->text, std::to_string(grid.CurrentLine() * 3 + 1));
  for (int i = 0; i < 8; ++i) throwIt(100);
  EXPECT_EQ(grid.CurrentLine(), 29);
  for (int i = 0; i < 8; ++i) throwIt(-100);
  EXPECT_EQ(grid.CurrentLine(), 0);
  throwIt(30, 10);
  EXPECT_LE(grid.CurrentLine(), 2) << "a finger that came to rest throws nothing";
}

TEST_F(Client, AFigureIdlesOnceAndStandsAgain) {
  Scenes::loadNow("Tool_Animation");
  frames(2);
  const AnimationController& figure = Scenes::findComponent<Model>()->animator();
  click("SetAnimation", int(TOOL_ANIMATION_TYPE::IDLE1));
  advance(0.5);
  EXPECT_TRUE(figure.in("Idle"));
  advance(1.5);
  EXPECT_TRUE(figure.in("Stand"));
}

// --- walking over a map
struct MapTool : Client {
  MapTool() {
    Scenes::loadNow("Tool_Map");
    lay(R"({"ground": ["........", "........", "..~~~~..", "........", "........", "........", "........", "........"]})");
    frames(2);
  }
  void lay(const char* plan) { MapObject::now()->lay(MapPlan::read(plan)); }
  MapToolManager& tool() { return *Scenes::findComponent<MapToolManager>(); }
  Cell here() { return tool()._MyPC->CurrentTilePos(); }
};

TEST_F(MapTool, TheWayLeadsRoundTheWaterAndNeverAcrossACorner) {
  tool()._MyPC->SetPosisiton({3, 1});
  tool()._ToolControl.StartAstar(*tool()._MyPC, {3, 3});
  std::vector<Cell> way{{3, 1}};
  for (int i = 0; i < 400 && here() != Cell{3, 3}; ++i) {
    frame();
    if (here() != way.back()) way.push_back(here());
  }
  EXPECT_EQ(here(), (Cell{3, 3}));
  for (size_t i = 1; i < way.size(); ++i)
    EXPECT_TRUE(MapToolManager::CheckTileAccessible(way[i - 1], way[i].x - way[i - 1].x, way[i].y - way[i - 1].y));
}

TEST_F(MapTool, AWayThatIsClosedMeanwhileIsLookedForAnew) {
  ToolAstar& ways = tool()._ToolControl._Astar;
  ways.FindPath({0, 5}, {7, 5}, 0);
  ASSERT_EQ(ways.path().size(), 7u);
  lay(R"({"ground": ["........", "........", "........", "........", "........", ".~......", "........", "........"]})");
  EXPECT_EQ(ways.GetNextToolNode({0, 5}).value_or(Cell{}).x, 0);  // beside the water first
  EXPECT_EQ(ways.path().back().x, 1);
  lay(R"({"ground": ["........", "........", "........", "~~......", ".~......", ".~......", "~~......", "........"]})");
  ways.FindPath({0, 5}, {7, 5}, 0);  // shut in
  EXPECT_FALSE(ways.GetNextToolNode({0, 5}));
}

TEST_F(MapTool, TheNextMapEndsTheStepThatHeTakes) {
  tool()._ToolControl.StartAstar(*tool()._MyPC, {here().x + 3, here().y});
  advance(0.1);
  click("ClickMap");
  advance(1);
  EXPECT_EQ(GameMain::WorldToCell(tool()._MyPC->object().position()), here());
}

TEST_F(MapTool, TheStickLeadsAslantOverTheTiles) {
  struct {
    Vec2 drag;
    Cell step;
  } const cases[] = {{{110, 0}, {1, -1}}, {{0, 110}, {1, 1}}, {{90, 90}, {1, 0}}, {{-90, 90}, {0, 1}}, {{5, 0}, {}}};
  ToolStick& stick = *Scenes::findComponent<ToolStick>();
  for (const auto& [drag, step] : cases) {
    tool()._MyPC->SetPosisiton({4, 5});
    stick.StickDrag(drag);
    frames(2);
    stick.StickReset();
    EXPECT_EQ(here(), (Cell{4 + step.x, 5 + step.y})) << drag.x << " " << drag.y;
    advance(1);
  }
}
}  // namespace
