#pragma once

#include "base/ids/SpriteAssetId.h"
#include "ui/core/ComponentViewModelBase.h"

namespace rooftop {

// Leads to the progression of the current district.
struct ProgressionButtonViewModel : ComponentViewModelBase
{
	Property<SpriteAssetId> IconImage;
	Property<SpriteAssetId> GlowImage;
	Property<bool> IsEnabled;     // whether the button is there at all
	Property<bool> IsHighlighted; // whether it asks for attention

	SHOWN_WITH(ComponentViewModelBase, IconImage, GlowImage, IsEnabled, IsHighlighted)
};

struct BattlePassButtonViewModel : ComponentViewModelBase
{
	Property<bool> IsEnabled;
	Property<bool> IsHighlighted;

	SHOWN_WITH(ComponentViewModelBase, IsEnabled, IsHighlighted)
};

} // namespace rooftop
