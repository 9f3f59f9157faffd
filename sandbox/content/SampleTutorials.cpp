#include "sandbox/content/SampleTutorials.h"

#include "engine/services/Json.h"
#include "features/tutorial/TutorialInfo.h"

namespace {
using enum TutorialType;
using enum enum_UICon;
constexpr int jobs = 7, teacher = 38, innkeeper = 2, smith = 3, guard = 60;

struct Step : Json {
  Step(TutorialType kind, int speaker, const char* words) {
    Json talk;
    for (int job = 1; job <= jobs; ++job) talk.set(std::to_string(job), words);
    set("tutorialType", int(kind)).set("JobTypeTalk", talk).set("talkNpcName", fmt::format("NPC_Idle_{:04}", speaker));
  }
  Step& with(const char* field, const Json& value) { return set(field, value), *this; }
  Step& arrow(ArrowDirType side) { return with("arrowDirType", int(side)); }
  Step& inWindow() { return with("UseFade", false); }  // which darkens the rest by itself
  Step& atTheRight() { return with("talkPosType", int(TalkPosType::우측중단)); }
};
Step press(const char* name, enum_UICon window, int speaker, const char* words) {
  return Step(클릭, speaker, words).with("FindName", name).with("Parent_UICon", int(window));
}
Step goTo(int person, int speaker, const char* words) { return Step(이동, speaker, words).with("NPCIndex", person); }
Step travel(const char* words) {
  return Step(워프, teacher, words)
      .with("FindName", "Button_Confirm")
      .with("Parent_UICon", int(UICon_Confirm_Cost))
      .inWindow();
}
Step followQuest(const char* words) {
  return press("ListItem_QuestTapCon", UICon_Max, teacher, words).arrow(ArrowDirType::E);
}

Asset tutorial(int quest, const std::vector<Step>& steps) {
  Json all = Json::list();
  for (const Step& step : steps) all.add(step);
  return {fmt::format("Tutorial_Control_{}", quest), "record",
          Json().set("type", Tutorial_Control::type).set("QuestIndex", quest).set("tutorialInfo", all).write()};
}

std::vector<Step> firstSteps() {
  return {press("RightBtn", UICon_Confirm_QuestAccept, teacher, "첫 임무일세. 무엇을 할지 읽어 보고 수락하게나.")
              .with("bUseQuestAccept", true)
              .inWindow()
              .atTheRight(),
          Step(이동, teacher, "땅을 누르면 그곳으로 걸어간다네. 저기까지 한번 가 보게.").with("X", 62).with("Y", 62),
          followQuest("맡은 임무는 늘 여기에 있네. 누르면 갈 곳까지 데려다주지."),
          travel("길을 나서세. 첫 길은 돈이 들지 않네."),
          goTo(innkeeper, teacher, "저이가 주모라네. 눌러서 말을 걸어 보게.")};
}
std::vector<Step> shopping() {
  return {
      goTo(innkeeper, innkeeper, "배고프면 물약이라도 드시구려. 나를 눌러 보시오!"),
      press("ClickShotListItem", UICon_Store, innkeeper, "이 물약을 담으시구려.").arrow(ArrowDirType::E).atTheRight(),
      press("Key5", UICon_Confirm_Calculator, innkeeper, "다섯 병이면 넉넉하지요.").inWindow().atTheRight(),
      press("_ConfirmBtn", UICon_Confirm_Calculator, innkeeper, "이제 확인을 누르시오.").inWindow().atTheRight(),
      press("Button_Deal", UICon_Store, innkeeper, "값을 치르면 모두 손님 것이오."),
      press("RightBtn", UICon_Confirm_Type1, innkeeper, "사시겠소?").inWindow()};
}
std::vector<Step> weapon() {
  const Json weapons = Json().set("1", 101).set("2", 102).set("3", 103).set("4", 104).set("5", 107);
  return {press("Button_Inven", UICon_Max, smith, "받은 무기는 가방에 있네. 열어 보게.").arrow(ArrowDirType::S),
          Step(인벤토리아이템사용, smith, "/아이템/, 자네 것일세. 한 번 더 누르면 손에 쥔다네.")
              .with("JobTypeAndItemIndex", weapons)
              .arrow(ArrowDirType::W)};
}
std::vector<Step> toTheMountain() {  // he may have come there before
  return {goTo(guard, guard, "왔구려! 강윤이라 하오. 눌러서 말을 거시오."),
          followQuest("갈 곳이 멀면 임무를 누르게. 산까지도 데려다준다네."), travel("북한산으로 가세.")};
}
}  // namespace

std::vector<Asset> sampleTutorials() {
  return {tutorial(1, firstSteps()), tutorial(2, shopping()), tutorial(3, weapon()), tutorial(4, toTheMountain())};
}
