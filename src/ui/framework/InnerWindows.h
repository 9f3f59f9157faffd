#pragma once
#include "ui/framework/UICon.h"

// Windows and panels within another one:  closeOpen(confirm_Declare, confirm_Defence);
template <class... Inner>
void closeOpen(Inner&... windows) {
  const auto close = [](UICon& one) {
    if (one.activeSelf()) one.Close();
  };
  (..., close(*windows));
}
template <class... Inner>
void hideAll(Inner&... panels) {
  (..., panels->object().hide());
}
