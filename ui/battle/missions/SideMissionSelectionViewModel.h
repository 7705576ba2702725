#pragma once

#include "base/ids/LocalizationId.h"
#include "base/ids/SpriteAssetId.h"
#include "ui/core/ComponentViewModelBase.h"
#include "ui/core/PopupViewModelBase.h"

#include <string>

namespace rooftop {

enum class SideMissionCartType
{
	Base = 0,
	Continue = 1, // the one in progress
	Replay = 2,   // the one that wasn't finished
};

// The card of one chain of side missions.
struct SideMissionViewModel : ComponentViewModelBase
{
	Property<SpriteAssetId> BorderSprite;
	Property<std::string> ChainId;
	Property<LocalizationId> ChainName;
	Property<LocalizationId> ChainDescription;
	Property<std::string> CurrentProgress; // as shown; may be empty
	Property<SpriteAssetId> ChainSprite;
	Property<SpriteAssetId> ChainTypeNSprite;
	Property<SideMissionCartType> CardType;
	NotifyCommand<std::string> Accept;     // the chain's id

	SHOWN_WITH(ComponentViewModelBase, (BorderSprite, Border), (ChainSprite, ChainImage), (ChainTypeNSprite, ChainTypeImage),
		(ChainName, ChainNameLabel), (ChainDescription, ChainDescriptionLabel), CurrentProgress, CardType)
};

// Which side missions the player wants next.
struct SideMissionSelectionViewModel : PopupViewModelBase
{
	Collection<std::shared_ptr<SideMissionViewModel>> Items;

	SHOWN_WITH(PopupViewModelBase, (Items, Cards))
};

} // namespace rooftop
