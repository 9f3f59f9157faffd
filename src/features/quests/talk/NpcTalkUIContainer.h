#pragma once
#include <deque>

#include "engine/scene/Tween.h"
#include "features/quests/talk/TypedText.h"
#include "ui/framework/UICon.h"

struct _TextData_NPCTalkInfo;

// Where people talk with the player: one line after the other types itself under the picture of whoever speaks. It also
// offers what somebody can do for him. Meanwhile the main screen is out of the way.
class NpcTalkUIContainer : public UICon {
 public:
  WIDGETS(FigureContainer, Image_PictureChar, Text_NpcName, Text_Content, _Button_Before_Talk, _Button_Next_Talk,
          _Button_Skip, _SaveModeRectTr, _Text_Funtion_SelectCon, _Image_FuntionSelect_Button_Icon)
  Widgets Button_Select{this, "Button_Select", 4}, Text_Select{this, "Text_Select", 4};
  CLICKS(ClickNext, ClickBefore, ClickSkip)
  CLICKS_EACH(5, SelectFuntion)

  // --- talks. One that is asked for while another is heard comes after it.
  void Play(const std::vector<int>& talks, std::function<void()> over);  // `over`: once, unless it is forgotten
  void ClickNext();                                                      // first completes what is being typed
  void ClickBefore();
  void ClickSkip();  // all that is left of this talk
  void Close() override { ClickSkip(); }
  void forget();    // another character is played, or the line is lost: nobody hears of the end
  void takeBars();  // health and mana, while the main screen is away

  // --- what somebody offers, one in each place
  enum class enum_Select_Type { Main = 0, Sub1 = 1, Sub2 = 2, Funtion = 3, Null = 4 };  // Null: nothing of it
  struct TalkSelectButton_Data {
    enum enum_Type { Main = 0, Sub = 1, Funtion = 2, Null = 3 };
    std::string _StringButton_Name;
    std::function<void()> _Dele_OnClick;
    enum_Type _enum_Type = Null;
  };
  using Choices = std::vector<TalkSelectButton_Data>;
  void Start_SelectTalk_DataSet(const Choices& choices, int npc);
  void SelectFuntion(enum_Select_Type place);

  void onBuilt() override;
  void onEnabled() override;
  void onDisabled() override;
  void onFrame() override;

 private:
  struct Line {
    size_t entry = 0;  // of its talk's
    int talk = 0;      // the table's row
    std::string text;
  };
  struct Talk {
    std::vector<Line> lines;
    std::function<void()> over;
    size_t told = 0;  // of so many entries the server has heard
  };
  static std::vector<Line> linesOf(const std::vector<int>& talks);
  void begin(Talk talk);
  void appear();
  void speak(size_t line);
  void tellOf(const Line& line);
  void showButtons();
  void end(bool skipped);
  void leave();
  void forgetChoices();

  static void hearVoice(const _TextData_NPCTalkInfo& talk);
  void showSpeaker(const _TextData_NPCTalkInfo& talk);
  void showFigure(const std::string& name);
  void fade(float from, float to, double time);

  std::optional<Talk> heard_;
  std::deque<Talk> waiting_;
  size_t line_ = 0;
  std::optional<size_t> entry_;  // whose voice and picture are there
  std::array<std::function<void()>, 4> choices_;
  TypedText text_{Text_Content, 0};
  std::string figure_;  // that is wanted: one that comes late doesn't show
  float figureHome_ = 0;
  double spokeAt_ = 0;
  Tween fade_;
};

// Hands over the window: at once when it is there already.
void withTalkWindow(const std::function<void(NpcTalkUIContainer&)>& use);
void playTalks(const std::vector<int>& talks,
               std::function<void()> over);  // talkThen tells the server of their end too
