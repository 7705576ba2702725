/*
 * Hands out skin sets by value. The storage is asked at each Get, so a set that is kept goes on
 * with the state it was made from.
 */
#pragma once

#include "metagame/rules/skins/ICharacterSkinSetProvider.h"

namespace rooftop {

class ICharacterConfiguration;
class ICharacterSkinConfiguration;
class IGameStateStorage;

class CharacterSkinSetProvider final : public ICharacterSkinSetProvider
{
public:
	CharacterSkinSetProvider(IGameStateStorage& storage, const ICharacterConfiguration& heroes,
		const ICharacterSkinConfiguration& skins)
		: _storage(storage), _heroes(heroes), _skins(skins) {}

	CharacterSkinSet Get() const override;

private:
	IGameStateStorage& _storage;
	const ICharacterConfiguration& _heroes;
	const ICharacterSkinConfiguration& _skins;
};

} // namespace rooftop
