/*
 * Gives the shared experience bar the look of a district: two-colour bars and a title with the
 * district's name.
 */
#include "ui/notifications/DistrictProgressionExperienceNotificationView.h"

#include "engine/canvas/Image.h"
#include "engine/canvas/LocalizedLabel.h"
#include "ui/texts/LocalizeExtensions.h"

namespace rooftop {

DESCRIBE_DERIVED(DistrictProgressionExperienceNotificationView, ProgressionExperienceNotificationView, DistrictIcon,
	Background, TitleLocale, TitleString, SliderBg)

void DistrictProgressionExperienceNotificationView::SetBarBgColor(const Color& left, const Color& right)
{
	SliderBg->SetColors(left, right);
}

void DistrictProgressionExperienceNotificationView::SetBarFillColor(const Color& left, const Color& right)
{
	// SliderFill belongs to the base view, which also fades it on a level-up.
	SliderFill->SetColors(left, right);
}

void DistrictProgressionExperienceNotificationView::SetTitle(const LocalizationId& district)
{
	// Without an id the title stays as it was. The name is turned into text first, then put into
	// TitleString.
	if (!district.IsMissing())
		LocalizeExtensions::SetTermWithParams(*TitleLocale, TitleString, LocalizedString(district).ToString());
}

} // namespace rooftop
