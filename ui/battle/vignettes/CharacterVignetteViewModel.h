#pragma once

#include "base/ids/CharacterVignetteId.h"
#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

struct BlinkScreenEffectSettings;
struct CharacterVignetteMaterialSettings;

// The frame around the screen while a hero's ability works.
struct CharacterVignetteViewModel : PopupViewModelBase
{
	Property<bool> IsActiveMaterial;
	Property<bool> IsActiveBlink;
	Property<std::shared_ptr<const rooftop::BlinkScreenEffectSettings>> BlinkScreenEffectSettings;
	Property<std::shared_ptr<const CharacterVignetteMaterialSettings>> VignetteMaterial;
	NotifyCommand<CharacterVignetteId> ShowVignette; // abilities ask for it; the mediator sets the rest
	ActionCommand HideVignette;

	SHOWN_WITH(PopupViewModelBase, IsActiveMaterial, IsActiveBlink, (BlinkScreenEffectSettings, Blink),
		(VignetteMaterial, Material))
};

} // namespace rooftop
