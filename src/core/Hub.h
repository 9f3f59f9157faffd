#pragma once
#include "engine/Precompiled.h"
#include "engine/scene/Component.h"

// The one object that lives from the first scene to the end of the run. It hosts the routines and the delayed calls
// that no screen may take with it.
class Hub : public Component {
 public:
  void onCreated() override;
  void onFrame() override;
};

namespace GameMain {
extern State<Ref<Hub>> instance;
void build();  // again: nothing

extern State<bool> bPaused;  // the application is in the background
bool IsPause();
void OnScreenRotaion();

// --- leaving
void ConfirmRecive_LogOut(bool bConfirm);
// The server plays on for the player: says so and ends the program.
void InvokeOpenOfflineSuccesMessage();
void OpenOfflineSuccesMessage();
void DisConnect_ConfirmRecive(bool bConfirm);
void QuitApplication();
}  // namespace GameMain
