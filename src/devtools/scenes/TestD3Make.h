#pragma once
#include "devtools/scenes/FigureTools.h"

// A job's button, with its sign.
class Test3DMakeButton : public View {
 public:
  Widgets images{this, "images", 2}, Objects{this, "Objects", 2};  // of each the second: it is chosen
  void Init(int job, bool bSelect);
  void OnSelectButton(bool bSelect);
};

// Characters as they would be made: job, sex, what the weapon can do, and a model that runs on the spot.
class TestD3Make : public View {
 public:
  Children<Test3DMakeButton> SelectJobButton{this, "SelectJobButton", 5};
  WIDGETS(Button_Gender_Man, Button_Gender_Woman, Text_Man, Text_Woman, Image_Job, Image_JobMaterial, Text_Job,
          Text_CharAblilty_Detail, InputBg)
  CLICKS_EACH(5, SelectJob)
  CLICKS_EACH(2, SelectGender)
  CLICKS(CreateChar)
  void Open();
  void SelectJob(int index);
  void SelectGender(int gender);  // 0 man, 1 woman
  void CreateChar() { InputBg = ""; }
  void onEnabled() override { Open(); }

 private:
  void SetInfo();
  int job_ = 0, Gender = 0;
  Ref<ModelSocket> _CharacterModelSocket;
};
