/*
 * Declares the views of a district's counters and of its level bar. Each is bound to a view model
 * of its own, and its fields and setters bear the names that the view model's SHOWN_WITH list
 * refers to, so a rename has to be made on both sides. The counters view holds a list of counter
 * views, one for each member of its view model's collection.
 */
#pragma once

#include "ui/core/View.h"
#include "ui/core/ViewList.h"
#include "ui/progress/DistrictProgressionPanelsViewModels.h"

namespace rooftop {

class Image;
class Label;
class LocalizedLabel;
class Slider;

class DistrictProgressionCounterView
	: public View<DistrictProgressionCounterView, DistrictProgressionCounterViewModel>
{
public:
	// The type is qualified because the field takes the name of the class within this scope.
	Ref<rooftop::Image> Image;
	Ref<LocalizedLabel> Label;
	// Plain text such as "3/10", so it needs no localized label, unlike the field above.
	Ref<rooftop::Label> Counter;

	DESCRIBED(DistrictProgressionCounterView)

protected:
	void OnBind() override;
};

// The name of the district, and what the player has done there.
class DistrictProgressionCountersView
	: public View<DistrictProgressionCountersView, DistrictProgressionCountersViewModel>
{
public:
	ViewList<DistrictProgressionCounterView> Members;
	Ref<LocalizedLabel> DistrictName;
	Ref<Image> CounterBg;
	Ref<Image> CounterDecor;

	void SetDistrictFontColor(const Color& color);

	DESCRIBED(DistrictProgressionCountersView)
};

// The level of the district, and the way to the next one.
class DistrictProgressionProgressView
	: public View<DistrictProgressionProgressView, DistrictProgressionProgressViewModel>
{
public:
	Ref<Label> CurrentLevelValue;
	Ref<Label> NextLevelValue;
	Ref<Image> ProgressBg;
	Ref<Image> ExperienceBarBg;
	Ref<Image> ExperienceBarFill;
	Ref<Label> ExperienceValue;
	Ref<Slider> ExperienceProgress;
	Ref<Label> ProgressionText;

	void SetDistrictFontColor(const Color& color);
	void SetBarBgColor(const Color& left, const Color& right);
	void SetBarFillColor(const Color& left, const Color& right);
	// At the last level both experience values are ignored, and MAX is shown instead.
	void SetProgression(int level, int experience, int experienceForNextLevel, bool isMaxLevel);

	DESCRIBED(DistrictProgressionProgressView)
};

} // namespace rooftop
