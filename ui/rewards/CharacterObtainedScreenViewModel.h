#pragma once

#include "base/ids/CharacterId.h"
#include "base/ids/LocalizationId.h"
#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

struct VideoClip;

// Presents a new hero.
struct CharacterObtainedScreenViewModel : PopupViewModelBase
{
	rooftop::CharacterId CharacterId; // set before it is shown
	Property<LocalizationId> TitleText;
	Collection<std::shared_ptr<const VideoClip>> HeroVideoClips;
	ActionCommand Close;

	SHOWN_WITH(PopupViewModelBase, TitleText)
};

} // namespace rooftop
