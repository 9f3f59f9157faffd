#include "engine/Engine.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Sprites.h"
#include "engine/services/Background.h"
#include "engine/services/Files.h"
#include "engine/services/Folders.h"
#include "engine/ui/Canvas.h"
#include "core/PlayerState.h"
#include "sandbox/web/SamplePackages.h"
#include "startup/DataHolder.h"
#include "features/quests/talk/UICon_Confirm_MiniChat.h"
#include "talks/Talks.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/ResultDialogs.h"
#include "world/look/WorldView.h"
#include "world/map/MapObject.h"
#include "world/render/PostProcessManage.h"

namespace {
// To look at:  SNAPSHOTS=/tmp test_talks --gtest_filter=TalksLook.*
class TalksLook : public Talks {};

TEST_F(TalksLook, Pictures) {
  const char* folder = std::getenv("SNAPSHOTS");
  if (!folder) GTEST_SKIP() << "no folder named in SNAPSHOTS";
  const auto picture = [&](const std::string& name) {
    for (const auto& [width, height] : {std::pair{1920, 1080}, {2520, 1080}, {2048, 1536}}) {
      Screen::resize(width, height);
      Engine::start(Painter::memory(width, height));
      frames(3);
      Background::finish();
      frames(2);
      Engine::snapshot(fmt::format("{}/talk-{}-{}x{}.png", folder, name, width, height));
    }
    Engine::start(nullptr);
    Screen::resize(1920, 1080);
    frames(3);
  };
  auto all = SamplePackages::all();
  DataHolder& packages = DataHolder::Instance();
  packages.AssetBundle_Prefab_Spine = ContentPackage::open(ContentPackage::pack(all["spine_prefab"]));
  packages.AssetBundle_CameraActionInfo = ContentPackage::open(ContentPackage::pack(all["cameraaction_info"]));

  Sprites::addAtlas("Bundle_Icon", ContentPackage::open(ContentPackage::pack(all["sprite_atlas"])));
  packages.BundleIconAtlas = "Bundle_Icon";
  Engine::drawBehindCanvases(drawWorld);
  Engine::drawBehindCanvases(PostProcessManage::draw);
  const std::string town = Folders::project() + "/sandbox/content/maps/Map_1001_Object.json";
  GameMain::MyMapIndex = 1001;
  MapObject::now()->lay(MapPlan::read(Files::read(town).value()));
  enter({66, 60});
  advance(4);

  tapOn(person(child, {68, 60}));
  frames(30);
  picture("typing");
  tap("_Button_Next_Talk_BackGround");
  frames(5);
  picture("line");
  readToTheEnd();
  monster(unique + 1, innkeeper, {66, 63});
  tapOn(*FieldObjectManage::find(unique + 1));
  advance(1);
  picture("choice");
  shown<NpcTalkUIContainer>()->Close();
  advance(0.3);
  UIManager::Confirm_MiniChat("NPC_Idle_0038",
                              "북소리가 들리거든 #동굴 쪽으로 가지 말게^. 도깨비들이 장난을 치고 있어.",
                              TalkPosType::좌측중단, 0, 0, "");
  advance(1);
  picture("words-left");
  UIManager::Confirm_MiniChat("NPC_Idle_0002", "국밥 식기 전에 오시오!", TalkPosType::우측중단, 0, 0, "");
  advance(1);
  picture("words-right");
  known<UICon_Confirm_MiniChat>()->Close();
  olderDialog<ConfirmManager_RewardItem2>().SetConfirm_QuestReward2("환영 선물", 1200, 125000, 300, {301, 302, 0, 811},
                                                                    {20, 10, 0, 1}, {});
  picture("gifts");
  olderDialog<ConfirmManager_RewardItem2>().ClickConfirm();
  olderDialog<ConfirmManager_StatResult>().SetConfirm_QuestReward(
      {}, "수집 완성", {"생명 +120", "내공 +60", "공격력 +8", "방어력 +5"}, "다음 수집까지 유물 두 점이 남았습니다.");
  picture("stats");
}
}  // namespace
