#pragma once
#include "engine/ui/View.h"
#include "world/objects/Clickable.h"

// Its name, over what lies on the ground.
class FieldItemPlate : public View {
 public:
  WIDGETS(Text_Name)
  Vec2 ownSize() const override { return {260, 40}; }
};

// Something that lies on a tile until somebody picks it up.
class FieldItem : public Clickable {
 public:
  int itemIndex = 0;
  bool boundType = false;  // to its owner
  Ref<FieldItemPlate> plate;
  Ref<SceneObject> _bodyTr;
  double askedUntil = 0;    // real time: the player waits for the server's answer, so that nothing is asked for twice
  double refusedUntil = 0;  // the same: until then a hunt leaves it alone

  void Lie(Cell tile, FieldId fieldUnique, int index, bool bound);
  std::string GetName() const override;
  void ShowOutLine() override { _ModelSocket->ClickObject(true, true); }
  void HideOutLine() override { _ModelSocket->ClickObject(false, true); }
  void OnRemove() override;
  void SetNameText();  // in the colour of its grade
  void SetItemEffect();
  void ReleaseEffect();
  void DoDropEffect(Cell from, float delay);  // it flies out of who dropped it

 private:
  Routine DropProcess(Cell from, float delay);
  Ref<EffectEndEvent> _ItemEffect;
  RoutineHandle dropRoutine;
};
