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

	void SetFreePlayStatus(bool isOn) { Show(*FreePlayIndicator, isOn); }
	void SetInBattleStatus(bool isOn) { Show(*InBattleIndicator, isOn); }
	void SetInactiveStatus(bool isOn) { Show(*InactiveIndicator, isOn); }

	DESCRIBED(PlayerStatusView)

private:
	void Show(Image& indicator, bool isOn) const { indicator.Color = isOn ? ActiveColor : NotActiveColor; }
};

} // namespace rooftop
