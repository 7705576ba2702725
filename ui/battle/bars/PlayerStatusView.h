/*
 * Shows three states of the player as indicators in one of two colours. Each setter passes its own
 * image to Light, so the states are independent and several can be lit together.
 */
#pragma once

#include "engine/canvas/Image.h"
#include "ui/battle/bars/PlayerStatusViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class PlayerStatusView : public View<PlayerStatusView, PlayerStatusViewModel>
{
public:
	Ref<Image> FreePlayIndicator;
	Ref<Image> InBattleIndicator;
	Ref<Image> InactiveIndicator;
	Color ActiveColor;
	Color NotActiveColor;

	void SetFreePlayStatus(bool isOn) { Light(*FreePlayIndicator, isOn); }
	void SetInBattleStatus(bool isOn) { Light(*InBattleIndicator, isOn); }
	void SetInactiveStatus(bool isOn) { Light(*InactiveIndicator, isOn); }

	DESCRIBED(PlayerStatusView)

private:
	// A later change of the colours shows only at the next call.
	void Light(Image& indicator, bool isOn) const { indicator.Color = isOn ? ActiveColor : NotActiveColor; }
};

} // namespace rooftop
