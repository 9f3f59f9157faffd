#pragma once
#include "features/quests/talk/UICon_Confirm_MiniChat.h"
#include "startup/definitions/RecordReader.h"

// What the player is to do next. See StepKinds.cpp for what each kind points at, and when it is done.
NAMED_ENUM(TutorialType, int, 클릭 = 0, 퀵슬롯무공드래그, 이동, 워프, 공격, 토글, 슬라이더, 인벤토리아이템사용,
           마패아이템사용, 무공스킬사용, 포션인경우, 퀵슬롯클릭, 게임오브젝트, 페이드인아웃푸는용도, 완료)
// The side of the control at which the arrow stands.
enum class ArrowDirType { N = 0, NE = 1, E = 2, ES = 3, S = 4, SW = 5, W = 6, WN = 7 };

// A step as the content gives it.
struct TutorialInfo {
  TutorialType tutorialType{};
  bool bUseQuestAccept = false;                     // the first one: it accepts the quest
  enum_UICon Parent_UICon = enum_UICon::UICon_Max;  // where the control stands; Max: anywhere
  std::string FindName;                             // the control, by its name or by the operation that its tap calls
  int NPCIndex = 0;                                 // the person or monster
  float X = 0, Y = 0;                               // the place on the ground
  OrderedMap<int, int> JobTypeAndItemIndex;         // the item, skill or tablet, by the player's job
  int PublicItemIndex = 0;                          // the same for all
  bool UseFade = true;                              // all else is dark; false: it only takes no taps
  bool isSquare = true;                             // the mark around the control; false: a circle
  ArrowDirType arrowDirType{};
  OrderedMap<int, std::string> JobTypeTalk;      // what is said, by the player's job; "/아이템/" is the item's name
  bool TalkActive = true, TalkUnActive = false;  // false, or true: nothing is said
  std::string talkNpcName;                       // the picture of who says it
  TalkPosType talkPosType{};
  float LifeTime = 0, TalkDelay = 0;  // seconds of the words; 0: as long as the step
  std::string TalkAudioClip;
  float fShowTime = 0;  // seconds of a step that points at nothing

  void fields(RecordReader& r);
  int index() const;         // of the item, skill or tablet, for this player
  std::string talk() const;  // to him
};

// The tutorial of one main quest.
struct Tutorial_Control {
  static constexpr const char* type = "Tutorial_Control";
  int QuestIndex = 0;
  std::vector<TutorialInfo> tutorialInfo;
  void fields(RecordReader& r) { r("QuestIndex", QuestIndex), r("tutorialInfo", tutorialInfo); }
};
