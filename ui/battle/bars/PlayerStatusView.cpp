/*
 * Describes the three indicators and the two colours of the player status view.
 */
#include "ui/battle/bars/PlayerStatusView.h"

namespace rooftop {

DESCRIBE_DERIVED(PlayerStatusView, ViewBase, FreePlayIndicator, InBattleIndicator, InactiveIndicator, ActiveColor,
	NotActiveColor)

} // namespace rooftop
