#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/View.h"
#include "login/select/EnterSequence.h"

enum class SelectedJob : int { SWORDMAN = 1, ARCHER = 2, MAGICIAN = 3, MONK = 4, DOCTOR = 5 };

// The button of a job.
class CreateCharSelectChar : public View {
 public:
  WIDGETS(Text_Name, _Text_Job_En)
  Widgets images{this, "images", 2}, Objects{this, "Objects", 2};  // not chosen, chosen
  CLICKS(SelectJob)
  int job = 0;
  void Init(::SelectedJob myType, const std::string& jobtitle, bool bSelect);
  void OnSelectButton(bool bSelect);
  void SelectJob();
};

// A new character: one of five jobs, man or woman, and its name.
class CreateCharManager : public View, public PointerTarget {
 public:
  WIDGETS(Button_GenderMan, Button_GenderWoman, Button_Gender_Man, Button_Gender_Woman, Text_Man, Text_Woman, InputBg,
          Image_Job, _Text_Job_En, Text_Job, Text_Explan, _InkGraphic, _ExplanCon, ScrollRect_Job, _Obj_ScrollDown,
          _Obj_ScrollUp)
  Children<CreateCharSelectChar> SelectJobButton{this, "SelectJobButton",
                                                 5};  // after its own widgets: some share a name
  CLICKS(CreateChar, Back, Close)
  CLICKS_EACH(2, SelectGender)
  ::SelectedJob SelectedJob = ::SelectedJob::SWORDMAN;
  int Gender = 0;             // 0: man
  int Partisan = 0;           // chosen later, in the world
  int _iSelectPcID = 1;       // the look that shows
  bool previewLoads = false;  // it is on its way: nothing else can be chosen

  void Open();
  void SelectGender(int gender);
  void SelectJob(int job);
  void SelectJob_Open(int job);
  void CreateChar();
  void CreateResult(int result, CharId charUnique);
  void Back();
  void Close() { Back(); }
  void FadeInOut();
  void SetInfo();
  void SetCharBg(int Job);
  void CharAbliltySet(::SelectedJob selectedJob);
  void CharScrollValueChange(ScrollView& scrollRect);

  void MapLoadAnimDelay(const SP_MapLoad& MapLoad);
  void CreateCharStart();
  void OpeningEnd() { entering_.end(); }

  void CreateChar_ConfirmRecive(bool bConfirm);
  void CreateChar_NickConfirmRecive(bool bConfirm);
  void CreateChar_ConfirmRecive_Back(bool bConfirm);
  void Move_Rounge(bool bConfirm);

  bool onPointerClick(PointerEvent& event) override;
  void onBuilt() override;
  void onEnabled() override;
  void onFrame() override;

 private:
  CreateCharSelectChar& button(int job) const { return SelectJobButton[size_t(job - 1)]; }
  void refuse(const char* key);
  EnterSequence entering_;
};
