/*
 * Fills the counters and the level bar of a district from their view models. Plain values go
 * straight to the widgets that are described below, while colours and progress pass through
 * setters, because one value touches several widgets or a part of one. The counter view also hands
 * its own scene object back to its view model.
 */
#include "ui/progress/DistrictProgressionPanelsViews.h"

#include "base/text/Format.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/canvas/Slider.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(DistrictProgressionCounterView, ViewBase, Image, Label, Counter)
DESCRIBE_DERIVED(DistrictProgressionCountersView, ViewBase, Members, DistrictName, CounterBg, CounterDecor)
DESCRIBE_DERIVED(DistrictProgressionProgressView, ViewBase, CurrentLevelValue, NextLevelValue, ProgressBg,
	ExperienceBarBg, ExperienceBarFill, ExperienceValue, ExperienceProgress, ProgressionText)

void DistrictProgressionCounterView::OnBind() { ViewModel()->ViewObject.Set(Object()); }

void DistrictProgressionCountersView::SetDistrictFontColor(const Color& color)
{
	// The colour belongs to the plain label on the same object, not to the localized one that sets
	// its text.
	DistrictName->Object().Find<Label>()->Color = color;
}

void DistrictProgressionProgressView::SetDistrictFontColor(const Color& color) { ProgressionText->Color = color; }

void DistrictProgressionProgressView::SetBarBgColor(const Color& left, const Color& right)
{
	ExperienceBarBg->SetColors(left, right);
}

void DistrictProgressionProgressView::SetBarFillColor(const Color& left, const Color& right)
{
	ExperienceBarFill->SetColors(left, right);
}

void DistrictProgressionProgressView::SetProgression(int level, int experience, int experienceForNextLevel,
	bool isMaxLevel)
{
	constexpr const char* nextLevelPattern = "{0}<size=50%> lvl";
	CurrentLevelValue->Text = Format("{0}<size=55%> lvl", level);
	// At level 4 the two labels start with 4 and 5; at the last level the second one starts with
	// MAX.
	NextLevelValue->Text = isMaxLevel ? Format(nextLevelPattern, "MAX") : Format(nextLevelPattern, level + 1);
	ExperienceValue->Text = isMaxLevel ? "MAX" : Format("{0}/{1}", experience, experienceForNextLevel);
	// The casts keep the fraction: 3 of 10 gives 0.3, where whole numbers would give 0. At the
	// last level the bar is empty and the division is never reached, so the experience it takes
	// may then be 0.
	ExperienceProgress->SetValue(
		isMaxLevel ? 0 : static_cast<float>(experience) / static_cast<float>(experienceForNextLevel));
}

} // namespace rooftop
