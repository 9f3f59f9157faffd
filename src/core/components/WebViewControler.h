#pragma once
#include "engine/Precompiled.h"

// The view that shows the operator's pages over the game.
namespace GameMain {
inline struct WebViewControler {
  bool IsOpen() const;
  void OpenWebView(const std::string& strUrl);
  void Close();
} WebViewControler;
}  // namespace GameMain
