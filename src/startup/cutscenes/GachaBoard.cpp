#include "startup/cutscenes/GachaOpeningScene.h"
#include "startup/cutscenes/GachaResult.h"

int highestGrade(const std::vector<int>& grades) {
  return grades.empty() ? 0 : *std::max_element(grades.begin(), grades.end());
}

void GachaOpeningScene::SetHintList(const std::vector<int>& listGrade) {
  for (size_t i = 0; i < listGachaHints.size(); ++i) {
    listGachaHints[i].hide();
    if (i < listGrade.size()) listGachaHints[i].SetGachaHint(listGrade[i]);
  }
}

// --- a box

void GachaItem::onBuilt() {
  anim = object().need<AnimationController>();
  for (const char* state : {"GachaItemPick_01", "GachaItemPick_02", "GachaItemPick_03"}) anim->state(state, 1);
  anim->state("GachaItemOpen_01", 0.6f).state("GachaItemAleadyOpened_01", 0.1f);
}

// A special box trembles the more, the better it is; an opened one turns round once.
void GachaItem::onFrame() {
  if (!bIsOpened) return;
  const AnimationController::StateInfo state = anim->current();
  const float time = state.progress;
  float wide = 1, size = 1;
  if (state.name.starts_with("GachaItemPick")) {
    size = 1 + float(i32ItemGrade - 2) * time * (0.05f + 0.015f * std::sin(time * 60));
  } else if (state.name == "GachaItemOpen_01" && time < 1) {
    wide = std::max(std::abs(std::cos(time * fullTurn / 2)), 0.05f);
    size = 1 + 0.15f * std::sin(time * fullTurn / 2);
  }
  object().localScale = {wide * size, size, 1};
}

void GachaItem::OpenBox() {
  if (std::exchange(bIsOpened, true)) return;
  btnOpen.hide();
  bIsCheckedRank = i32ItemGrade >= 3;
  if (!bIsCheckedRank) {
    anim->play("GachaItemOpen_01");
    if (checkAllBoxOpen) checkAllBoxOpen();
    return;
  }
  playAnimAfterResult = [this] {
    anim->play("GachaItemOpen_01");
    bIsCheckedRank = false;
  };
  start(PickSpecialItem());
}

Routine GachaItem::PickSpecialItem() {
  anim->play(i32ItemGrade == 5 ? "GachaItemPick_03" : i32ItemGrade == 4 ? "GachaItemPick_02" : "GachaItemPick_01");
  const float length = anim->current().length;
  co_await seconds(length);
  if (playGradeCutScene) playGradeCutScene(i32ItemGrade);
}

// --- the board

std::string GachaResult::GetGradeName(int grade) {
  static constexpr const char* names[] = {"D", "C", "B", "A", "S", "R"};
  return grade >= 0 && grade <= 5 ? names[grade] : "UnRanked";
}
Color GachaResult::GetGradeColor(int grade) {
  static const Color all[] = {
      colors::white, colors::green, colors::blue, colors::red, {1, 0.92156863f, 0.015686275f, 1}, colors::cyan};
  return grade >= 0 && grade <= 5 ? all[grade] : colors::white;
}

void GachaResult::SetGachaResult(std::vector<int>& listGachaIndex, bool bIsGradeSorting,
                                 std::vector<float> arrFGachaSpeed) {
  i32MaxGrade = highestGrade(listGachaIndex);
  for (size_t i = 0; i < listBGs.size(); ++i) listBGs[i].shown(int(i) == gradeShow(i32MaxGrade));
  if (bIsGradeSorting) std::sort(listGachaIndex.begin(), listGachaIndex.end(), std::greater<>());

  for (const Ref<GachaItem>& old : listGachaItems)
    if (old) old->object().destroy();
  listGachaItems.clear();
  for (size_t i = 0; i < listGachaIndex.size(); ++i)
    listGachaItems.push_back(makeBox(listGachaIndex[i], i, listGachaIndex.size()));
  btnAllOpen.show();
  btnClose.hide();
  btnReOpen.hide();
  bIsAllOpening = false;
  arrFAllOpenSpeed = std::move(arrFGachaSpeed);
}

GachaItem& GachaResult::makeBox(int grade, size_t place, size_t count) {
  SceneObject& content = objContent.object();
  SceneObject& object = SceneObject::create("GachaItem" + std::to_string(place), &content);
  GachaItem& box = object.add<GachaItem>();
  constexpr size_t columns = 6;
  const size_t rows = (count + columns - 1) / columns, row = place / columns;
  const size_t inRow = std::min(columns, count - row * columns);
  object.placement.position = {(float(place % columns) - float(inRow - 1) / 2) * 250,
                               (float(rows - 1) / 2 - float(row)) * 300};
  box.i32ItemGrade = grade;
  box.txtItemName = GetGradeName(grade) + "등급 아이템";
  box.imgItemGrade.color(GetGradeColor(grade));
  box.playGradeCutScene = playGradeCutScene;
  box.checkAllBoxOpen = [this] { CheckAllBoxOpen(); };
  return box;
}

// Shown again after a cut scene: the box that waited for it opens now, and the others go on.
void GachaResult::onEnabled() {
  callLater("goOn", 0, [this] { goOn(); });  // the boxes themselves are only now being shown
}
void GachaResult::goOn() {
  if (!activeInScene()) return;
  for (const Ref<GachaItem>& box : listGachaItems) {
    if (!box || !box->bIsOpened) continue;
    box->anim->play("GachaItemAleadyOpened_01");
    if (box->bIsCheckedRank && box->playAnimAfterResult) std::exchange(box->playAnimAfterResult, {})();
  }
  CheckAllBoxOpen();
  if (bIsAllOpening) OpenAllBox();
}

void GachaResult::CheckAllBoxOpen() {
  const bool all = std::all_of(listGachaItems.begin(), listGachaItems.end(),
                               [](const Ref<GachaItem>& box) { return box && box->bIsOpened; });
  if (all) ChangeButtonActivation();  // an empty board can be left too
}
void GachaResult::ChangeButtonActivation() {
  btnAllOpen.hide();
  btnClose.show();
  btnReOpen.show();
}

void GachaResult::OpenAllBox() {
  bIsAllOpening = true;
  btnAllOpen.hide();
  coOpenAllBox.stop();
  coOpenAllBox = start(CoOpenAllBox());
}

// The plain ones first, then the special ones from the lowest grade up, each with its cut scene.
Routine GachaResult::CoOpenAllBox() {
  for (const Ref<GachaItem>& box : listGachaItems) box->btnOpen.touchable(false);
  for (int level = 3; level <= 6; ++level) {
    for (size_t i = 0; i < listGachaItems.size(); ++i) {
      GachaItem& box = *listGachaItems[i];
      if (box.bIsOpened || box.i32ItemGrade >= level) continue;
      box.OpenBox();
      if (isSpecialGrade(box.i32ItemGrade)) co_return;  // goes on when the board is shown again
      const size_t speed = size_t(GetSpeedIndex(box.i32ItemGrade));
      const float pause = speed < arrFAllOpenSpeed.size() ? arrFAllOpenSpeed[speed] : 0;
      co_await seconds(pause);
    }
  }
  bIsAllOpening = false;
}

void GachaResult::ClickClose() {
  if (closeBG) closeBG();
  hide();
}
void GachaResult::ClickReOpen() {
  if (const auto again = reOpen) again();
}
