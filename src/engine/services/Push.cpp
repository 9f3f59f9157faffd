#include "engine/services/Push.h"

namespace {
class Silence : public Push {
 public:
  Later<Answer> checkServices() override { return inALaterFrame(Answer{}); }
  Later<Answer> requestPermission() override { return inALaterFrame(Answer{}); }
  void registerDevice(bool) override {}
};
}  // namespace

std::unique_ptr<Push> Push::plain() { return std::make_unique<Silence>(); }
