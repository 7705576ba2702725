#pragma once

#include "base/ids/SpriteAssetId.h"
#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

class SceneObject;

struct MoveResourcesConfig
{
	SpriteAssetId ResourceIcon;
	Ref<SceneObject> SourcePoint;
	Ref<SceneObject> TargetPoint;
	int Amount = 0; // that is handed over
};

// The icons that fly to the bar of resources.
struct MoveResourcePopupViewModel : PopupViewModelBase
{
	bool IsResourceMoving = false; // until everything has arrived
	NotifyCommand<MoveResourcesConfig, std::function<void(int)>, CompleteAction> MoveResources; // told of each share

	SHOWN_WITH(PopupViewModelBase, MoveResources)
};

} // namespace rooftop
