/*
 * Extends the shared experience bar with a district's icon, background, title and bar colours. The
 * members carry the names that the view model lists in SHOWN_WITH, so a rename concerns both.
 */
#pragma once

#include "engine/localisation/LocalizedString.h"
#include "ui/core/View.h"
#include "ui/notifications/DistrictProgressionExperienceNotificationViewModel.h"
#include "ui/notifications/ProgressionExperienceNotificationView.h"

namespace rooftop {

class LocalizedLabel;

class DistrictProgressionExperienceNotificationView : public View<DistrictProgressionExperienceNotificationView,
	DistrictProgressionExperienceNotificationViewModel, ProgressionExperienceNotificationView>
{
public:
	Ref<Image> DistrictIcon;
	Ref<Image> Background;
	Ref<LocalizedLabel> TitleLocale;
	LocalizedString TitleString;     // takes the district's name
	Ref<Image> SliderBg;

	void SetBarBgColor(const Color& left, const Color& right);
	void SetBarFillColor(const Color& left, const Color& right);
	void SetTitle(const LocalizationId& district);
	// The district's name was put into the title as finished text, so it has to be looked up again
	// from the same key.
	void ChangeLocalization() { SetTitle(ViewModel()->TitleKey.Value()); }

	DESCRIBED(DistrictProgressionExperienceNotificationView)
};

} // namespace rooftop
