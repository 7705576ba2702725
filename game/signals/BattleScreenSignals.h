#pragma once

namespace rooftop {

struct VignetteBlinkConfig;

// What the screens and popups of a fight are to show.

// A strike jumps from enemy to enemy.
struct ShowHitsDamageSignal
{
	int CurrentItemIndex = 0;
	int MaxItemsCount = 0;
	float DamageMultiplier = 0;
};

struct UpdateDeliveryProgressSignal
{
	int CurrentItemIndex = 0;
	int MaxItemsCount = 0;
};

struct ClearDeliveryProgressSignal {};

struct SetActiveTimerPopupSignal
{
	bool State = false;
	float Duration = 0; // in seconds
};

struct ShowVignetteSignal
{
	const VignetteBlinkConfig& Config; // authored
};

struct HighlightProgressionButtonSignal {};
struct HighlightBattlePassButtonSignal {};

} // namespace rooftop
