#pragma once
#include "devtools/scenes/Stage.h"
#include "engine/ui/View.h"
#include "startup/definitions/CharacterInfo.h"
#include "startup/definitions/SkillInfo.h"
#include "ui/Helpers.h"

class EffectEndEvent;
class ModelSocket;

// What the content brings, one after the other: effects, sounds, pictures, records and models. A and D step too.
class ResourceManager : public View {
 public:
  Widgets Text_Kind{this, "Text_Kind", 5};
  WIDGETS(Text_Read, Text_Name, Input_Search, Text_Count, Image_Sprite, Text_Record, List_Record)
  CLICKS_EACH(5, ClickKind)
  CLICKS_EACH(2, ChangeCurrent)  // back, on
  CLICKS(Show)
  CLICKS_EACH(3, ClickStopTest)

  // What the game makes of a record, by its name; none: the content has no such one. Asked for again, it is the same.
  std::shared_ptr<const PCInfo> GetPCInfo(const std::string& PCInfoName);
  std::shared_ptr<const NPCInfo> GetNPCInfo(const std::string& NPCInfoName);
  std::shared_ptr<const BuffInfo> GetBuffInfo(const std::string& BuffName);
  std::shared_ptr<const SkillInfo> GetSkillInfo(const std::string& SkillName);

  void ClickKind(int kind);
  void ChangeCurrent(int on);
  void Show();                   // once more
  void ClickStopTest(int step);  // the effect plays on, stops, or moves and then stops
  void onBuilt() override;
  void onFrame() override;

 private:
  void find(const std::string& part);  // the next name that holds it
  Tabs kinds_{Text_Kind};
  std::vector<std::string> names_;
  size_t number_ = 0;
  void showModel(const std::string& name);
  void showEffect(const std::string& name);
  void play(const std::string& record);  // a skill and a buff with their effects and sounds
  RecordCache<std::string, PCInfo> _dicPCInfo;
  RecordCache<std::string, NPCInfo> _dicNPCInfo;
  RecordCache<std::string, BuffInfo> _dicBuffInfo;
  RecordCache<std::string, SkillInfo> _dicSkillInfo;
  std::vector<Ref<EffectEndEvent>> effects_;
  Ref<ModelSocket> figure_;
  Ref<SceneObject> stand_;
};
