#pragma once
#include <string>

// How the login's screens present a job. All names and texts come from the content.
struct JobLook {
  const char *icon, *name, *nameEn, *explanation;
  const char* background;             // effect behind the character
  const char* effects;                // part of the names of the effects when it enters the world
  const char *soundMan, *soundWoman;  // and its sounds

  static const JobLook* of(int job);  // none: there is no such job
  static const JobLook& orSwordsman(int job);
  std::string effect(const char* kind, bool woman) const;  // kind: "Change", "Create", "Fade"
  static int previewOf(int job, int gender);               // the character's look, by its number in the table
};
