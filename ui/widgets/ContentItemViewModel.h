#pragma once

#include "base/ids/SpriteAssetId.h"
#include "metagame/contents/Rarity.h"
#include "ui/core/ComponentViewModelBase.h"

namespace rooftop {

class SceneObject;

// One item of a reward.
struct ContentItemViewModel : ComponentViewModelBase
{
	Property<Rarity> ItemRarity;
	Property<SpriteAssetId> IconSprite;
	Property<int> Amount;
	Property<bool> ShowAmountLabel;
	Property<Ref<SceneObject>> ViewTransform; // where its view is, set by the view

	SHOWN_WITH(ComponentViewModelBase, (ItemRarity, Rarity), (IconSprite, Icon), Amount, ShowAmountLabel)
};

} // namespace rooftop
