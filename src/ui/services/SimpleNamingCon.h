#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/View.h"

struct _TextData_ItemInfo_New;

// The name tag beside an icon that was tapped. The end of the next touch takes it away, not that of the same tap.
class SimpleNamingCon : public View {
 public:
  WIDGETS(SimpleExplain, Text_SimpleExplain)
  static SimpleNamingCon* get();

  void ClickSuhoIcon(int SinSuID, SceneObject& icon);  // a guardian beast
  void ClickTransformIcon(int TransformID, SceneObject& icon);
  void ClickItemIcon(uint64_t uItemUnique, SceneObject& icon);  // one that the player owns
  // `upOrCnt`: its reinforcement, or how many there are; 0 isn't told.
  void ClickItemIcon(const _TextData_ItemInfo_New* itemData, bool broundType, SceneObject& icon, int upOrCnt = 0);
  void ClickPicture(const std::string& name, SceneObject& icon);  // money, say
  void SimpleExplainOff() { SimpleExplain.hide(); }

  void onBuilt() override;
  Vec2 ownSize() const override { return {}; }

 private:
  struct Tag {
    std::string text;
    int grade = 0;
    bool inColor = false;  // the label itself, not its text
    float beside = 50;
    bool item = false;
  };
  void open(std::optional<Tag> tag, SceneObject& icon);
  Routine openLater(Tag tag, Ref<SceneObject> icon);
};
