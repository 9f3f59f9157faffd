#include "startup/cutscenes/CutSceneManager.h"
#include "support/Client.h"

namespace {
struct CutScenes : Client {
  CutScenes() {
    SceneObject& object = SceneObject::create("CutScenes", UIManager::UIParent[0].get());
    object.stretch();
    show = object.add<CutSceneManager>();
    frame();
  }
  std::string board() {
    std::string all;
    for (const auto& box : show->gachaResult->listGachaItems)
      all += (box->bIsOpened ? "" : "(") + GachaResult::GetGradeName(box->i32ItemGrade) + (box->bIsOpened ? " " : ") ");
    return all;
  }
  bool boardShows() { return show->gachaResult->activeInScene(); }
  Ref<CutSceneManager> show;
};

TEST_F(CutScenes, TheBestBoxesOpenLastEachAfterItsOwnScene) {
  show->listGachaGrade = {1, 4, 0, 3};
  show->AddEvent();
  EXPECT_TRUE(Scenes::find("CutScene_Gate"));
  EXPECT_FALSE(boardShows());
  tap("btnSkip");
  ASSERT_TRUE(boardShows());
  EXPECT_EQ(board(), "(S) (A) (C) (D) ");

  advance(0.5);
  tap("btnAllOpen");
  EXPECT_EQ(board(), "(S) (A) C (D) ");
  advance(0.4);
  EXPECT_EQ(board(), "(S) A C D ");
  advance(1);
  EXPECT_TRUE(Scenes::find("CutScene_A"));
  EXPECT_FALSE(boardShows());
  advance(2.1);
  EXPECT_EQ(board(), "S A C D ");
  advance(3.4);
  ASSERT_TRUE(boardShows());
  EXPECT_TRUE(shows("btnClose"));
  tap("btnClose");
  EXPECT_FALSE(boardShows());
  EXPECT_FALSE(shows("objBG"));
}

TEST_F(CutScenes, WithoutItsSceneABoxOpensAllTheSame) {
  show->StrAResultCutSceneObjectName = "CutScene_Gone";
  show->listGachaGrade = {3};
  show->AddEvent();
  tap("btnSkip");
  advance(0.5);
  tap("btnAllOpen");
  advance(2);
  EXPECT_TRUE(shows("btnClose"));
  EXPECT_FALSE(show->gachaResult->listGachaItems.front()->bIsCheckedRank);
}

TEST_F(CutScenes, ASceneThatLoopsWaitsForThePlayer) {
  Scenes::find("CutScenes")
      ->child("objContainer/CutScene_Gate")
      ->get<AnimationController>()
      ->state("wait", 1, {}, true)
      .play("wait");
  show->listGachaGrade = {2};
  bool told = false;
  show->SetCutSceneManager();
  show->StartCutScene([&] { told = true; }, {}, {});
  advance(5);
  EXPECT_FALSE(told);
  EXPECT_FALSE(shows("btnSkip"));
  tap("btnConfirmNextScene");
  advance(0.1);
  EXPECT_TRUE(told);
  EXPECT_TRUE(boardShows());
}
}  // namespace
