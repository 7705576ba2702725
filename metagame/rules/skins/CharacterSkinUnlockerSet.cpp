/*
 * Builds an unlocker for each configured one and offers them metrics. They are built at first use
 * and kept in the shared cache, so sets over one cache work with the same objects. Goal and
 * progression reward unlockers share saved entries, which are added if missing. The other kinds
 * need only their configuration.
 */
#include "metagame/rules/skins/CharacterSkinUnlockerSet.h"

#include "base/AssertUtils.h"
#include "base/Errors.h"
#include "metagame/config/skins/ICharacterSkinConfiguration.h"
#include "metagame/rules/game/EntityCache.h"
#include "metagame/rules/skins/CharacterSkinUnlockers.h"
#include "metagame/rules/skins/ICharacterSkinGoalFactory.h"
#include "metagame/state/CharacterSkinUnlockerSetState.h"

namespace rooftop {

namespace {

// Returns a reference to the list's own entry. Callers share from it at once, before a later add
// can touch the list.
template<class State>
const Owned<State>& FindOrAdd(List<Owned<State>>& states, const CharacterSkinId& skinId)
{
	for (const Owned<State>& state : states)
		if (state->CharacterSkinId == skinId)
			return state;
	return states.Add(Make<State>(skinId));
}

} // namespace

CharacterSkinUnlockerSet::CharacterSkinUnlockerSet(std::shared_ptr<CharacterSkinUnlockerSetState> state,
	ICharacterSkinGoalFactory& goals, const ICharacterSkinConfiguration& skins, EntityCache& cache)
	: _state(std::move(state)), _goals(goals), _skins(skins), _cache(cache)
{
	AssertUtils::NotNull(_state, "state");
}

const std::vector<std::shared_ptr<ICharacterSkinUnlocker>>& CharacterSkinUnlockerSet::Unlockers() const
{
	// An empty list counts as built too, so a configuration without unlockers isn't read again at
	// each call.
	if (!_cache.SkinUnlockers)
	{
		// Filled as a local first: if Create throws, the cache stays unset and the next call
		// starts over.
		std::vector<std::shared_ptr<ICharacterSkinUnlocker>> unlockers;
		for (const Owned<ICharacterSkinUnlockerConfig>& config : _skins.GetAllSkinUnlockers())
			unlockers.push_back(Create(config.Share()));
		_cache.SkinUnlockers = std::move(unlockers);
	}
	return *_cache.SkinUnlockers;
}

// The unlocker belongs to the cache, so the pointer mustn't be kept beyond it. Null means that the
// skin has no unlocker.
const ICharacterSkinUnlocker* CharacterSkinUnlockerSet::FindUnlocker(CharacterSkinId characterSkinId) const
{
	AssertUtils::NotEmpty(characterSkinId, "characterSkinId");
	for (const std::shared_ptr<ICharacterSkinUnlocker>& unlocker : Unlockers())
		if (unlocker->CharacterSkinId() == characterSkinId)
			return unlocker.get();
	return nullptr;
}

// Returns the skins whose progress changed and saves nothing, which is left to the caller.
List<CharacterSkinId> CharacterSkinUnlockerSet::ConsumeMetric(const IGameMetric& metric)
{
	List<CharacterSkinId> counted = Empty;
	for (const std::shared_ptr<ICharacterSkinUnlocker>& unlocker : Unlockers())
	{
		// Unlockers that don't take metrics give null here and are skipped.
		auto* consumer = dynamic_cast<IConsumeGameMetricUnlocker*>(unlocker.get());
		if (consumer && consumer->ConsumeMetric(metric))
			counted.Add(unlocker->CharacterSkinId());
	}
	return counted;
}

// Const, yet it can add saved entries, because `_state` is only a pointer to them.
std::shared_ptr<ICharacterSkinUnlocker> CharacterSkinUnlockerSet::Create(
	std::shared_ptr<const ICharacterSkinUnlockerConfig> config) const
{
	// Refers into the configuration, which `config` keeps alive. The casts below copy that
	// pointer, so it mustn't be moved from.
	const CharacterSkinId& skinId = config->CharacterSkinId;
	// The goal shares the GoalState of the saved entry, so what it counts lands in the state
	// without copying back.
	if (auto goal = std::dynamic_pointer_cast<const CharacterSkinGoalUnlockerConfig>(config))
		return std::make_shared<CharacterSkinGoalUnlocker>(goal,
			_goals.Create(skinId, FindOrAdd(_state->GoalUnlockers, skinId)->Goal.Share()));
	if (auto reward = std::dynamic_pointer_cast<const CharacterSkinProgressionRewardUnlockerConfig>(config))
		return std::make_shared<CharacterSkinProgressionRewardUnlocker>(reward,
			FindOrAdd(_state->ProgressionRewardUnlockers, skinId).Share());
	// From here on the kinds have no saved entry, so nothing is added to the state for them.
	if (auto shop = std::dynamic_pointer_cast<const CharacterSkinShopUnlockerConfig>(config))
		return std::make_shared<CharacterSkinShopUnlocker>(shop);
	if (auto event = std::dynamic_pointer_cast<const CharacterSkinEventMissionUnlockerConfig>(config))
		return std::make_shared<CharacterSkinEventMissionUnlocker>(event);
	if (auto daily = std::dynamic_pointer_cast<const CharacterSkinDailyRewardUnlockerConfig>(config))
		return std::make_shared<CharacterSkinDailyRewardUnlocker>(daily);
	throw NotImplementedException(
		Format("The character skin unlocker configuration of type {0} is not supported.", KindName(*config)));
}

} // namespace rooftop
