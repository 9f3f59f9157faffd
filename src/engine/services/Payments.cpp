#include "engine/services/Payments.h"

namespace {
class NoStore : public Payments {
  Later<Answer> pay(const std::string&) override {
    return inALaterFrame(Answer{Answer::Failed, "no store on this device"});
  }
};
}  // namespace

std::unique_ptr<Payments> Payments::plain() { return std::make_unique<NoStore>(); }
