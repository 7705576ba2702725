#pragma once

#include "metagame/config/skins/ICharacterSkinUnlockerConfig.h"
#include "metagame/rules/skins/ICharacterSkinUnlocker.h"
#include "metagame/rules/skins/IConsumeGameMetricUnlocker.h"
#include "metagame/rules/skins/IGoal.h"
#include "metagame/state/CharacterSkinUnlockerSetState.h"

namespace rooftop {

// The ways to earn a skin. Which skin asks for what stands in `content/config/Skins.json`; those without an
// unlocker there are for sale from the start.

// With this class alone the skin is never for sale: it comes with an offer, on a day of the calendar or in an event.
template<class Config>
class CharacterSkinUnlocker : public ICharacterSkinUnlocker
{
public:
	explicit CharacterSkinUnlocker(std::shared_ptr<const Config> info) : _info(std::move(info)) {}

	rooftop::CharacterSkinId CharacterSkinId() const override { return _info->CharacterSkinId; }
	bool IsDeferredSkinDisplay() const override { return _info->IsDeferredSkinDisplay; }
	bool CanUnlock() const override { return false; }

	const Config& Info() const { return *_info; } // its texts and icons, or where the skin is given

private:
	std::shared_ptr<const Config> _info;
};

using CharacterSkinShopUnlocker = CharacterSkinUnlocker<CharacterSkinShopUnlockerConfig>;
using CharacterSkinDailyRewardUnlocker = CharacterSkinUnlocker<CharacterSkinDailyRewardUnlockerConfig>;
using CharacterSkinEventMissionUnlocker = CharacterSkinUnlocker<CharacterSkinEventMissionUnlockerConfig>;

// The skin is for sale once its goal is reached. What counts towards it: `CharacterSkinGoalFactory.cpp`.
class CharacterSkinGoalUnlocker final : public CharacterSkinUnlocker<CharacterSkinGoalUnlockerConfig>,
	public IConsumeGameMetricUnlocker
{
public:
	CharacterSkinGoalUnlocker(std::shared_ptr<const CharacterSkinGoalUnlockerConfig> info,
		std::unique_ptr<IGoal> goal)
		: CharacterSkinUnlocker(std::move(info)), _goal(std::move(goal)) {}

	const IGoal& Goal() const { return *_goal; }
	bool CanUnlock() const override { return _goal->IsReached(); }
	bool ConsumeMetric(const IGameMetric& metric) override { return _goal->ConsumeMetric(metric); }

private:
	std::unique_ptr<IGoal> _goal;
};

// The skin is for sale once it was collected as a reward of a district or of the battle pass.
class CharacterSkinProgressionRewardUnlocker final
	: public CharacterSkinUnlocker<CharacterSkinProgressionRewardUnlockerConfig>,
	public IConsumeGameMetricUnlocker
{
public:
	CharacterSkinProgressionRewardUnlocker(
		std::shared_ptr<const CharacterSkinProgressionRewardUnlockerConfig> info,
		std::shared_ptr<CharacterSkinProgressionRewardUnlockerState> state)
		: CharacterSkinUnlocker(std::move(info)), _state(std::move(state)) {}

	bool CanUnlock() const override { return _state->CanUnlock; }

	bool ConsumeMetric(const IGameMetric& metric) override
	{
		auto* collected = std::get_if<CharacterSkinProgressionRewardCollectedMetric>(&metric);
		if (!collected || collected->CharacterSkinId != CharacterSkinId())
			return false;
		_state->CanUnlock = true;
		return true;
	}

private:
	std::shared_ptr<CharacterSkinProgressionRewardUnlockerState> _state;
};

} // namespace rooftop
