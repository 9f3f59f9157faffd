#pragma once
#include "engine/scene/Component.h"

// The developers' shortest way in: the default test account, without any identity service.
class FaceBookLoginManager : public Component {
 public:
  void OnClickFacebookLogin();
};
