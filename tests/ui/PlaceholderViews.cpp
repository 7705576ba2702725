/*
 * Supplies empty views for the view models of battle signs and notifications, so that each of
 * these models has a described view type.
 */
#include "ui/battle/BlockCombatMessageViewModel.h"
#include "ui/battle/DamageCombatMessageViewModel.h"
#include "ui/battle/HealthBarViewModel.h"
#include "ui/battle/IndicatorViewModel.h"
#include "ui/battle/MissCombatMessageViewModel.h"
#include "ui/core/View.h"
#include "ui/notifications/BattlePassExperienceNotificationViewModel.h"
#include "ui/notifications/DistrictProgressionExperienceNotificationViewModel.h"
#include "ui/notifications/ProgressBarNotificationViewModel.h"
#include "ui/notifications/TextNotificationViewModel.h"

// Stand for the views that are made in advance, without which the windows don't start.

namespace rooftop {

// The class passes itself to its base, as View expects of its views, and adds no parts.
template<class Model>
class Placeholder : public View<Placeholder<Model>, Model>
{
};

// The name is pasted in front of both endings: HealthBar gives HealthBarTestView, which shows
// HealthBarViewModel. A view model of that name must be included above.
#define PLACEHOLDER(Name) \
	using Name##TestView = Placeholder<Name##ViewModel>; \
	DESCRIBE_DERIVED(Name##TestView, ViewBase)

PLACEHOLDER(HealthBar)
PLACEHOLDER(Indicator)
PLACEHOLDER(DamageCombatMessage)
PLACEHOLDER(MissCombatMessage)
PLACEHOLDER(BlockCombatMessage)
PLACEHOLDER(TextNotification)
PLACEHOLDER(ProgressBarNotification)
PLACEHOLDER(DistrictProgressionExperienceNotification)
PLACEHOLDER(BattlePassExperienceNotification)

} // namespace rooftop
