/*
 * Describes the player status view with its three indicators and two colours.
 */
#include "ui/battle/PlayerStatusView.h"

namespace rooftop {

DESCRIBE_DERIVED(PlayerStatusView, ViewBase, FreePlayIndicator, InBattleIndicator, InactiveIndicator, ActiveColor,
	NotActiveColor)

} // namespace rooftop
