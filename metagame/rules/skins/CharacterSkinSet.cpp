/*
 * Joins the saved list of owned skins with the skin configuration. What it returns are configured
 * records, never saved entries, so callers can't change the save through them. The state is
 * shared, so an added skin shows in other sets over the same state.
 */
#include "metagame/rules/skins/CharacterSkinSet.h"

#include "base/AssertUtils.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/heroes/ICharacterConfiguration.h"
#include "metagame/config/skins/CharacterSkinConfig.h"
#include "metagame/config/skins/ICharacterSkinConfiguration.h"
#include "metagame/state/CharacterSkinSetState.h"

namespace rooftop {

CharacterSkinSet::CharacterSkinSet(std::shared_ptr<CharacterSkinSetState> state,
	const ICharacterConfiguration& heroes, const ICharacterSkinConfiguration& skins)
	: _state(std::move(state)), _heroes(heroes), _skins(skins)
{
	AssertUtils::NotNull(_state, "state");
}

std::vector<const CharacterSkin*> CharacterSkinSet::Skins() const
{
	std::vector<const CharacterSkin*> skins;
	for (const Owned<CharacterSkinState>& skin : _state->Skins)
		if (_skins.IsExists(skin->Id))
			skins.push_back(&_skins.GetCharacterSkinInfo(skin->Id));
	return skins;
}

std::vector<const CharacterSkin*> CharacterSkinSet::GetObtainedSkins(CharacterId characterId) const
{
	std::vector<const CharacterSkin*> skins = Skins();
	// Skins has already dropped ids without a configuration, so the hero is asked only for
	// configured skins.
	std::erase_if(skins,
		[&](const CharacterSkin* skin) { return !(_skins.GetCharacter(skin->Id) == characterId); });
	return skins;
}

std::vector<const CharacterSkin*> CharacterSkinSet::GetNotObtainedSkins(CharacterId characterId) const
{
	std::vector<const CharacterSkin*> skins;
	for (const CharacterSkin& skin : Records(_heroes.GetAllSkins(characterId)))
		if (!HasSkin(skin.Id))
			skins.push_back(&skin);
	return skins;
}

const CharacterSkin& CharacterSkinSet::GetSkin(CharacterSkinId characterSkinId) const
{
	return _skins.GetCharacterSkinInfo(characterSkinId);
}

const CharacterSkin* CharacterSkinSet::FindSkin(CharacterSkinId characterSkinId) const
{
	AssertUtils::NotEmpty(characterSkinId, "characterSkinId");
	bool isOwned = FindFirst(_state->Skins, &CharacterSkinState::Id, characterSkinId);
	// A saved skin that isn't configured gives null, so HasSkin is false for it too.
	return isOwned && _skins.IsExists(characterSkinId) ? &GetSkin(characterSkinId) : nullptr;
}

void CharacterSkinSet::AddSkin(CharacterSkinId characterSkinId)
{
	GetSkin(characterSkinId); // there must be one
	// For a configured skin, HasSkin is false only if the saved list lacks the id. Adding a skin
	// twice therefore leaves one entry.
	if (!HasSkin(characterSkinId))
		_state->Skins.Add(Make<CharacterSkinState>(characterSkinId));
}

} // namespace rooftop
