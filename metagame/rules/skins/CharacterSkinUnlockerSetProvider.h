/*
 * Makes the set of skin unlockers anew whenever it is asked, so callers needn't hold on to one.
 * The storage, goal factory, skin configuration and cache are kept as references, so they must
 * outlive the provider.
 */
#pragma once

#include "metagame/rules/skins/ICharacterSkinUnlockerSetProvider.h"

namespace rooftop {

class ICharacterSkinConfiguration;
class ICharacterSkinGoalFactory;
class IGameStateStorage;
struct EntityCache;

class CharacterSkinUnlockerSetProvider final : public ICharacterSkinUnlockerSetProvider
{
public:
	CharacterSkinUnlockerSetProvider(IGameStateStorage& storage, ICharacterSkinGoalFactory& goals,
		const ICharacterSkinConfiguration& skins, EntityCache& cache)
		: _storage(storage), _goals(goals), _skins(skins), _cache(cache) {}

	CharacterSkinUnlockerSet Get() const override;

private:
	IGameStateStorage& _storage;
	ICharacterSkinGoalFactory& _goals;
	const ICharacterSkinConfiguration& _skins;
	EntityCache& _cache;
};

} // namespace rooftop
