#include "engine/services/Identity.h"

#include <map>

#include "engine/services/Cipher.h"
#include "engine/services/Device.h"

namespace {
const Answer nobody{Answer::Failed, "nobody is signed in"};

class PlainIdentity : public Identity {
 public:
  std::optional<User> user() const override { return user_; }
  Later<Answer> signIn(const Credential& credential) override {
    static const char* const names[] = {"google", "apple", "guest"};
    const std::string name = names[int(credential.provider)];
    const int gone = deleted_[name];
    const std::string again = gone ? "-" + std::to_string(gone + 1) : "";
    return change(User{name + "-" + Services::get<Device>().facts().id + again, name});
  }
  Later<Answer> reauthenticate(const Credential&) override { return inALaterFrame(user_ ? Answer{} : nobody); }
  Later<Answer> freshToken() override {
    return inALaterFrame(user_ ? Answer{Answer::Done, user_->id + "." + Cipher::guid()} : nobody);
  }
  Later<Answer> deleteUser() override {
    if (!user_) return inALaterFrame(nobody);
    ++deleted_[user_->name];
    return change({});
  }
  void signOut() override { change({}); }

 private:
  Later<Answer> change(std::optional<User> user) {
    Later<Answer> later;
    MainThread::post([this, later, user = std::move(user), alive = std::weak_ptr(alive_)] {
      if (alive.expired()) return;
      const bool changed = std::exchange(user_, user) != user;
      later.finish({});
      if (changed) onChange.tell();
    });
    return later;
  }

  std::optional<User> user_;
  std::map<std::string, int> deleted_;  // by provider: who comes after them is somebody new
  std::shared_ptr<bool> alive_ = std::make_shared<bool>();
};

class PlainGoogleSignIn : public GoogleSignIn {
 public:
  bool configured() const override { return !clientId_.empty(); }
  void configure(const std::string& clientId) override { clientId_ = clientId; }
  Later<Answer> signIn() override { return inALaterFrame(Answer{Answer::Done, Cipher::guid()}); }
  void signOut() override {}

 private:
  std::string clientId_;
};

class PlainAppleSignIn : public AppleSignIn {
 public:
  bool supported() const override { return false; }
  Later<Tokens> signIn(const std::string&) override {
    return inALaterFrame(Tokens{{Answer::Failed, "not supported on this device"}, {}});
  }
};
}  // namespace

std::unique_ptr<Identity> Identity::plain() { return std::make_unique<PlainIdentity>(); }
std::unique_ptr<GoogleSignIn> GoogleSignIn::plain() { return std::make_unique<PlainGoogleSignIn>(); }
std::unique_ptr<AppleSignIn> AppleSignIn::plain() { return std::make_unique<PlainAppleSignIn>(); }
