// The older panels around a beast: how it grows, where it stands, what is engraved, and the sets that it belongs to.
// The zodiac's own stand with them.
#include "OlderScreens.h"
#include "core/Beasts.h"
#include "data/companions/TextData_SinSuInfo.h"
#include "features/companions/older/Control_Sinsu_Engrave.h"
#include "features/companions/older/Control_SuhoGrow_Grow.h"
#include "features/companions/older/Control_SuhoGrow_GrowStar.h"
#include "features/companions/older/Control_SuhoGrow_Select.h"
#include "features/companions/older/SuhoCollections.h"
#include "features/companions/older/SuhoStars.h"
#include "features/companions/older/UICon_Confirm_SuhoUpGradeResult.h"
#include "features/zodiac/older/ZodiacPanels.h"
#include "net/packets/Beasts.h"
#include "net/packets/Draws.h"
#include "net/packets/Transforms.h"

namespace {
constexpr int tiger = 2, tortoise = 4, wolf = 5, boar = 6;  // of grade 3, 2, 1 and 1

struct OlderGrowth : OlderScreens {
  OlderGrowth() {
    SP_SinSu_List list;
    list.stSinsuList[0] = {.iIndex = wolf, .iCount = 9};
    list.stSinsuList[1] = {.iIndex = boar, .iCount = 8};
    list.stSinsuList[2] = {.iIndex = tortoise, .iCount = 1};
    receive(list);
    Log::forget();
  }
  static SinSuData& held(int beast) { return GameMain::dicSinSu_HoldData.at(beast); }
};

TEST_F(OlderGrowth, ABeastTakesNoMoreExperienceThanThereIs) {
  GameMain::PetExp = 1000;
  auto& panel = opened<Control_SuhoGrow_Grow>();
  panel.Beasts->click(wolf);
  tap("_Obj_GrowButton");
  EXPECT_EQ(logged(tr("UI.SUHO.GROW.MSG.2")), 1) << "he gives nothing";
  panel._slider_Animation_GrowExp.value(1000);
  EXPECT_EQ(panel._Text_AfterPetExp.text(), "0");
  GameMain::PetExp = 999;
  tap("_Obj_GrowButton");
  EXPECT_EQ(logged(tr("UI.SUHO.GROW.MSG.1")), 1);
  GameMain::PetExp = 1000;
  tap("_Obj_GrowButton");
  EXPECT_EQ(panel.E_State, Control_SuhoGrow_Grow::e_State::Grow_Ready);
  panel.Beasts->click(boar);
  EXPECT_EQ(panel._suhoIcon->piece, wolf) << "its result is on its way";

  const SinSuData before = held(wolf);
  held(wolf)._i32Exp = 500;
  panel.ClickGrowResult(0, before, held(wolf));
  advance(1.5);
  EXPECT_EQ(panel.E_State, Control_SuhoGrow_Grow::e_State::Ready);
  EXPECT_EQ(panel._suhoIcon->piece, wolf);
  panel.ClickGrowResult(1, before, before);
  EXPECT_FALSE(panel.activeSelf());
}

TEST_F(OlderGrowth, TheNextStarIsTriedInAWindowOfItsOwn) {
  auto& panel = opened<Control_SuhoGrow_GrowStar>();
  panel.Beasts->click(wolf);
  for (const bool rises : {false, true}) {
    panel.ClickGrow();
    EXPECT_FALSE(panel.activeSelf());
    advance(2);
    auto* attempt = shown<UICon_Confirm_SuhoUpGradeResult>();
    ASSERT_TRUE(attempt);
    tap("Text_Confirm");
    held(wolf)._i32Starts += rises;
    advance(2);
    EXPECT_EQ(logged(tr("UI.SUHO.GROW.MSG.3")), 1) << "the first time alone";
    EXPECT_EQ(attempt->UpEffect.shown(), rises);
    tap("Text_Confirm");
    advance(2);
    EXPECT_FALSE(attempt->activeSelf());
    if (rises) continue;
    panel.Open(Control_SuhoGrow_GrowStar::GrowType::Confirmed);
    panel.Beasts->click(wolf);
  }
  auto* result = older::shown<Control_SuhoGrow_SuhoOverResult>();
  ASSERT_TRUE(result);
  EXPECT_FALSE(result->_ImageArr_Before[0].shown());
  EXPECT_TRUE(result->_ImageArr_Afterf[0].shown());
  EXPECT_NE(result->_TextArr_Effect_Name[0].Text_Before.text(), "-");
}

TEST_F(OlderGrowth, WhoWontWaitSeesTheResultInThePanel) {
  auto& steps = TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_Each_SinSuInfo[wolf];
  steps.set(1, steps.at(0));  // its last
  auto& panel = opened<Control_SuhoGrow_GrowStar>();
  panel.Beasts->click(wolf);
  panel.ClickSkipButton();
  panel.ClickGrow();
  EXPECT_TRUE(panel.activeSelf());
  panel.ClickGrowResult(held(wolf), held(wolf));
  advance(2.5);
  EXPECT_TRUE(panel._GrowFail.shown());
  panel.Beasts->click(wolf);
  EXPECT_FALSE(panel._GrowFail.shown()) << "it is chosen anew";
  panel.ClickGrow();
  SinSuData risen = held(wolf);
  risen._i32Starts = 1;
  panel.ClickGrowResult(held(wolf), risen);
  advance(1.2);
  EXPECT_TRUE(panel._GrowSucessSuho[1].shown());
  held(wolf) = risen;
  advance(1.5);
  EXPECT_FALSE(panel.activeSelf());
  panel.Open();
  panel.Beasts->click(wolf);
  EXPECT_FALSE(panel.activeSelf()) << "it has all its stars";

  auto& preview = older::window<Control_SuhoPreview>();
  preview.OpenSuho(wolf, 0);
  for (int i = 0; i < 2; ++i) preview.ClickNext(1);
  EXPECT_TRUE(preview._ImageArr_Stars[0].shown());
  EXPECT_FALSE(preview._ImageArr_Stars[1].shown());
  preview.OpenSuho(99, 0);
  EXPECT_FALSE(preview.activeSelf());
  steps.erase(1);
}

TEST_F(OlderGrowth, TheStrongestTakeTheOpenPlacesAndTheFirstOneIsCalled) {
  Control_SuhoGrow_Select::SoketSetTest({true}, {true, true});
  auto& panel = opened<Control_SuhoGrow_Select>();
  panel.Click_Auto();
  advance(2);
  EXPECT_EQ(panel.Main[0]._SuhoIcon->piece, tortoise);
  EXPECT_EQ(panel.Main[1]._SuhoIcon->piece, 0) << "it is closed";
  EXPECT_EQ(panel.Sub[1]._SuhoIcon->piece, boar);
  EXPECT_EQ(sentInAll(), 0u);
  panel.OnClickSave();
  panel.Click_RemoveAll();
  EXPECT_EQ(sent<CP_SINSUSELECT>().i32SinsuIndex, tortoise);
  receive(SP_SinSu{.iSinsuIndex = boar, .iCount = 9, .iType = 1});  // no answer
  receive(SP_SINSUSELECT{._i32UseSinsuId = tortoise});
  EXPECT_EQ(panel.Main[0]._SuhoIcon->piece, tortoise) << "as the server has it";

  forgetSent();
  panel.Beasts->click(wolf);
  tap("Sub0");
  EXPECT_EQ(panel.Sub[0]._SuhoIcon->piece, wolf);
  EXPECT_EQ(sentInAll(), 0u) << "nobody is sent away for it";
  panel.Beasts->click(tortoise);
  EXPECT_TRUE(panel._Image_DeleteSolo.touchable());
  panel.ClickDelete();
  panel.Beasts->click(wolf);
  tap("Main0");
  EXPECT_EQ(sent<CP_SINSUSELECT>().i32SinsuIndex, wolf);
  EXPECT_EQ(panel.Sub[0]._SuhoIcon->piece, 0) << "it has left its former place";
  EXPECT_FALSE(panel.activeSelf());
}

TEST_F(OlderGrowth, ABeastsEngravingIsNoTransformations) {
  constexpr int scales = 515, engraving = 3;
  receive(SP_SinSu{.iSinsuIndex = wolf, .iCount = 1, .iType = 2});
  give(scales, 71, 4);
  auto& panel = older::window<Control_Sinsu_Engrave>();
  panel.Open();
  EXPECT_GT(panel._Materials[0].item, 0) << "the stones lie there before a beast does";
  panel.Open_TransformIndex(tiger);
  panel.ClickMaterial(scales);
  EXPECT_FALSE(panel._Button_Engrave.touchable()) << "he lacks it";
  panel.Open_TransformIndex(wolf);
  panel.ClickMaterial(scales);
  panel.ClickEngrave();
  EXPECT_EQ(sent<CP_AVATAR_ENGRAVE>()._i32AvatarIndex, -wolf);
  receive(SP_AVATAR_ENGRAVE{._i32Result = 130});
  panel.ClickEngrave();
  EXPECT_EQ(sentCount<CP_AVATAR_ENGRAVE>(), 2) << "he may try again";
  receive(SP_AVATAR_ENGRAVE{._i32AvatarIndex = -wolf, ._i32EngraveOption = engraving});
  advance(1);
  EXPECT_EQ(text("_TextArr0"), "+20");
  EXPECT_FALSE(engravingOf(wolf));
}

TEST_F(OlderGrowth, AWholeSetBringsItsStat) {
  auto& sets = TextDataHolder::GetTextData_SinsuCollect().m_dicTextData_SinsuCollect;
  const auto before = sets;
  constexpr int health = 61;
  sets.clear();
  sets.set(1, {1, 2, "들짐승", {wolf, boar}, health, 10});
  sets.set(2, {2, 2, "물짐승", {tortoise, 99}, health, 500});
  sets.set(3, {3, 0, "밖", {wolf}, health, 7});
  auto& grades = opened<Control_Suho_Collect_New>();
  EXPECT_NE(grades._Text_Ablity.text().find("17"), std::string::npos) << grades._Text_Ablity.text();
  EXPECT_FALSE(grades._List_suho_Collect_GradeProgresses[0].activeSelf()) << "nobody has made one of grade 1";
  auto& second = grades._List_suho_Collect_GradeProgresses[1];
  EXPECT_EQ(second._Text_CurProgress.text(), "1 / 2");
  EXPECT_TRUE(second._ScrollView_AllOption.shown());
  second.ClickDetail();
  frames(2);
  EXPECT_TRUE(second.List_ListItem_Control_Suho_Collects.row(1)->_Obj_Cover.shown()) << "a beast is missing";
  EXPECT_TRUE(grades._List_suho_Collect_GradeProgresses[7].activeSelf()) << "those outside the grades come last";

  auto& list = opened<Contol_Suho_Collect>();
  list.ClickGrade(4);
  list.ClickListType(Contol_Suho_Collect::NotAchieved);
  frames(2);
  EXPECT_EQ(list.ListItem_Control_Suho_Collect->GetDataCnt(), 1);
  receive(SP_SinSu{.iSinsuIndex = 99, .iCount = 1, .iType = 1});
  EXPECT_EQ(list.ListItem_Control_Suho_Collect.row(0)->_Text_Title.text(), "물짐승");
  sets = before;
}

TEST_F(OlderGrowth, ADrawnStoneIsKeptOrDrawnAnewWhileItsTimeLasts) {
  constexpr int slot = 7, hours = 26;
  auto& panel = older::window<ZodiacConfirmCon>();
  panel.SetInfo(slot);
  EXPECT_EQ(sentCount<CP_REDRAWLIST>(), 1);
  SP_REDRAWLIST list{.iType = 3, .iCount = 2};
  list.stRedrawList[0] = {.iIndex = slot, .iItemIndex = 1, .iTimestamp = int(now) + hours * 3600 + 60};
  list.stRedrawList[1] = {.iIndex = slot + 1, .iItemIndex = 1, .iDrawCount = 5, .iTimestamp = int(now) + 9000};
  receive(list);
  EXPECT_EQ(panel.Text_RemainTime.text(), "1일 2시간 남음");
  panel.ClickRedraw();
  EXPECT_EQ(sent<CP_REDRAW>().iRedrawUnique, slot);
  EXPECT_EQ(sent<CP_REDRAW>().iActionType, 1);
  forgetSent();
  panel.ClickConfirm();
  EXPECT_EQ(sentCount<CP_REDRAW>(), 0) << "he doesn't know yet what it is by now";
  receive(list);
  panel.SetInfo(slot + 1);
  EXPECT_EQ(panel.Text_Cost.text(), "불가");
  EXPECT_FALSE(panel.Button_Redraw.touchable());
  receive(SP_REDRAWLIST{.iType = 3});
  EXPECT_FALSE(panel.activeSelf()) << "it has been settled";

  auto& made = opened<ZodiacResult>();
  receive(SP_ZODIACSTONE_COMBINE{.i32CombineIndex = {{0, 1, 2}}});
  EXPECT_EQ(made.Icons[1].piece, 2);
  EXPECT_FALSE(made.Icons[2].activeSelf());
}
}  // namespace
