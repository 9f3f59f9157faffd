#pragma once
#include "engine/ui/View.h"

class ImageUploader;
class WebView;

// The player's pictures on their way to a page, and a survey.
class Test : public View {
 public:
  static constexpr size_t MAX_SELECT_IMAGE = 3;
  CLICKS(OnClickButton, TakeScreenshotAndSave, PickImage, PickVideo, PickImageOrVideo, PickImages, send, ClickSurvey)
  void OnClickButton() { Log::log("Button Click!"); }
  void TakeScreenshotAndSave();
  void PickImage() { start(pick("image/*", "Image")); }  // and uploads it
  void PickVideo() { start(pick("video/*", "Video")); }
  void PickImageOrVideo() { start(pick("*/*", "Media")); }
  void PickImages();  // the page that lies on top hears of them
  void send();        // uploads them
  void ClickSurvey();

 private:
  Routine pick(std::string type, std::string kind);
  Routine pickSeveral(std::shared_ptr<WebView> page);
  void play(const std::string& film);  // over everything, until it ends or is tapped
  std::shared_ptr<std::vector<std::string>> _fullfilepath = std::make_shared<std::vector<std::string>>();
};
