#pragma once

#include "base/ids/CharacterId.h"
#include "metagame/rules/skins/CharacterSkin.h"

#include <vector>

namespace rooftop {

class ICharacterConfiguration;
class ICharacterSkinConfiguration;
struct CharacterSkinSetState;

// The skins that the player owns. Those that are no longer configured stay saved, but don't count.
class CharacterSkinSet
{
public:
	CharacterSkinSet(std::shared_ptr<CharacterSkinSetState> state, const ICharacterConfiguration& heroes,
		const ICharacterSkinConfiguration& skins);

	std::vector<const CharacterSkin*> Skins() const; // in the order in which they were obtained
	std::vector<const CharacterSkin*> GetObtainedSkins(CharacterId characterId) const;
	std::vector<const CharacterSkin*> GetNotObtainedSkins(CharacterId characterId) const; // in authored order

	const CharacterSkin& GetSkin(CharacterSkinId characterSkinId) const;  // owned or not
	const CharacterSkin* FindSkin(CharacterSkinId characterSkinId) const; // null if the player lacks it
	bool HasSkin(CharacterSkinId characterSkinId) const { return FindSkin(characterSkinId); }

	void AddSkin(CharacterSkinId characterSkinId);

private:
	std::shared_ptr<CharacterSkinSetState> _state;
	const ICharacterConfiguration& _heroes;
	const ICharacterSkinConfiguration& _skins;
};

} // namespace rooftop
