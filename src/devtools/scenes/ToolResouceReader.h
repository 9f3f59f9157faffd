#pragma once
#include "engine/content/ContentPackage.h"
#include "engine/scene/Component.h"

// Content for a tool, which begins without the start-up: packages, pictures, texts and tables out of the folder where
// the operator's packages lie as files. Without that folder the tool shows what the program draws by itself.
class ToolResouceReader : public Component {
 public:
  std::map<std::string, Package> _AssetBundles;  // by their names
  void onAttached() override;                    // finds them
  void read() const;                             // and hands them to all who show something of them
};
