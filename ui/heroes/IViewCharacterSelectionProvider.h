#pragma once

#include "base/events/Event.h"
#include "base/ids/CharacterId.h"

namespace rooftop {

// The hero whom the screens of heroes show.
class IViewCharacterSelectionProvider
{
public:
	virtual ~IViewCharacterSelectionProvider() = default;

	Event<CharacterId> CharacterSelected;

	virtual CharacterId SelectedCharacterId() const = 0; // missing until one was selected
	virtual void SelectCharacter(CharacterId characterId) = 0;
	virtual void ForceSelectCharacter(CharacterId characterId) = 0; // tells it even if he is selected already
};

} // namespace rooftop
