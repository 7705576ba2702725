#pragma once

#include "base/ids/SpriteAssetId.h"
#include "ui/core/ComponentViewModelBase.h"

namespace rooftop {

class SceneObject;

// How much the player gets of something.
struct ResourceViewModel : ComponentViewModelBase
{
	Property<SpriteAssetId> IconSprite;
	Property<int> Amount;
	Property<Ref<SceneObject>> ViewTransform; // where its view is, set by the view

	SHOWN_WITH(ComponentViewModelBase, (IconSprite, Icon), Amount)
};

} // namespace rooftop
