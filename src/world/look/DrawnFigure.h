#pragma once
#include "world/look/Drawings.h"
#include "world/look/FigureSheets.h"
#include "world/look/ModelLook.h"

// A model that is drawn in ink: its acts from eight sides, each when it is first shown.
class DrawnFigure : public ModelLook {
 public:
  explicit DrawnFigure(FigureLook look, ModelLook* onFoot = nullptr);  // a rider shows so until he is drawn
  void drawFlat(const WorldView& view, const Seen& seen) override;
  void draw(const WorldView& view, const Seen& seen) override;
  float height() const override;

 private:
  const FigureStrip* stripFor(const WorldView& view, Act act, int side);
  uint64_t keyOf(uint64_t drawings, Act act, int side) const;
  FigureLook look_;
  ModelLook* onFoot_;
  uint64_t number_;
};

const FigureLook& figureOf(MODEL_TYPE type, std::string_view modelName);  // an unknown name gets its kind's
