/*
 * Names tutorial events by text. The constants are inline, so every source file that includes the
 * header shares the same objects.
 */
#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// A tutorial event that is recorded once it has happened.
struct TutorialEventId : Id<TutorialEventId>
{
	using Id::Id;

	static const TutorialEventId VisitedHeroesScreenBeforeTutorial, VisitedHeroesScreenAfterTutorial,
		StartBattlePassTutorial, StartBusinessProgressionTutorial, ShowBusinessProgressionRewardsTutorial,
		StartChinatownProgressionTutorial;
};

// The text may differ from the member's name: StartBusinessProgressionTutorial holds
// "StartProgressionTutorial". Whatever compares or stores the id meets the text.
inline const TutorialEventId
	TutorialEventId::VisitedHeroesScreenBeforeTutorial("VisitedHeroesScreenBeforeTutorial"),
	TutorialEventId::VisitedHeroesScreenAfterTutorial("VisitedHeroesScreenAfterTutorial"),
	TutorialEventId::StartBattlePassTutorial("StartBattlePassTutorial"),
	TutorialEventId::StartBusinessProgressionTutorial("StartProgressionTutorial"),
	TutorialEventId::ShowBusinessProgressionRewardsTutorial("ShowBusinessProgressionRewardsTutorial"),
	TutorialEventId::StartChinatownProgressionTutorial("StartChinatownProgressionTutorial");

} // namespace rooftop
