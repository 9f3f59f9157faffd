#include "engine/services/Support.h"

namespace {
class NoSupport : public Support {
 public:
  Later<Answer> start(const std::string&, const std::string&, const std::string&) override {
    return inALaterFrame(Answer{Answer::Failed, "no help desk on this device"});
  }
  void open(const std::string& entrance) override { Log::log("No help desk on this device: {}", entrance); }
  void setUser(const User&) override {}
};
}  // namespace

std::unique_ptr<Support> Support::plain() { return std::make_unique<NoSupport>(); }
