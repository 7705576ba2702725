#pragma once

#include "base/ids/CharacterSkinId.h"
#include "base/records/List.h"
#include "metagame/rules/metrics/IGameMetric.h"

#include <memory>
#include <vector>

namespace rooftop {

class ICharacterSkinGoalFactory;
class ICharacterSkinConfiguration;
class ICharacterSkinUnlocker;
struct CharacterSkinUnlockerSetState;
struct EntityCache;
struct ICharacterSkinUnlockerConfig;

// How the skins become available that aren't just for sale. The first look at them makes the saved records of
// those that are new.
class CharacterSkinUnlockerSet
{
public:
	CharacterSkinUnlockerSet(std::shared_ptr<CharacterSkinUnlockerSetState> state,
		ICharacterSkinGoalFactory& goals, const ICharacterSkinConfiguration& skins, EntityCache& cache);

	const std::vector<std::shared_ptr<ICharacterSkinUnlocker>>& Unlockers() const; // in authored order
	const ICharacterSkinUnlocker* FindUnlocker(CharacterSkinId characterSkinId) const; // the skin's first one

	// Answers the skins towards which the metric counted.
	List<CharacterSkinId> ConsumeMetric(const IGameMetric& metric);

private:
	std::shared_ptr<ICharacterSkinUnlocker> Create(
		std::shared_ptr<const ICharacterSkinUnlockerConfig> config) const;

	std::shared_ptr<CharacterSkinUnlockerSetState> _state;
	ICharacterSkinGoalFactory& _goals;
	const ICharacterSkinConfiguration& _skins;
	EntityCache& _cache;
};

} // namespace rooftop
