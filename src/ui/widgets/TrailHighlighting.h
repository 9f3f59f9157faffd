#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/Control.h"

// A chain of small squares that runs clockwise around a place on the screen, so that the player looks there. Trails of
// one group march in step.
class TrailHighlighting : public Component {
 public:
  // Set them right after it was added: the chain is built before its first frame.
  int nMaxElement = 5;                         // squares
  int nEleSizeX = 10, nEleSizeY = 10;          // of each
  float fSqureSizeX = 100, fSqureSizeY = 100;  // what they run around, centred on the object
  float fSpeed = 5;                            // units a second
  float fSecPerFrm = 0.03f;                    // they move no oftener
  int nGroup = -1;                             // -1: none
  Ref<SceneObject> Element;                    // the head, and the pattern of the others

  static TrailHighlighting& around(SceneObject& place, float side);  // as the older screens draw it

  void Init();
  void OnHighLight();
  void OffHighLight();
  void ChangeColor(Color color);  // each square stays as faint as it is

  void onEnabled() override { followGroup(); }
  void onStarted() override;
  void onFrame() override;

  enum Side { Top, Right, Bottom, Left };
  std::vector<Ref<SceneObject>> ElementArry;  // the head first
  std::vector<Side> MoveDir;                  // on which side each one is

 private:
  void followGroup();
  void move(Vec2& place, Side& side, float step) const;
  bool bHighlighted = true;
  float fElapsedSec = 0;
};
