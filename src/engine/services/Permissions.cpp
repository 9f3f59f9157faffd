#include "engine/services/Permissions.h"

namespace {
class AllGranted : public Permissions {
 public:
  bool granted(const std::string&) const override { return true; }
  Later<bool> request(const std::string&) override { return inALaterFrame(true); }
};
}  // namespace

std::unique_ptr<Permissions> Permissions::plain() { return std::make_unique<AllGranted>(); }
