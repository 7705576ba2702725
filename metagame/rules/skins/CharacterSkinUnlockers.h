#pragma once

#include "metagame/config/skins/ICharacterSkinUnlockerConfig.h"
#include "metagame/rules/skins/ICharacterSkinUnlocker.h"
#include "metagame/rules/skins/IConsumeGameMetricUnlocker.h"

namespace rooftop {

class ICharacterSkinGoalFactory;
class IGoal;
struct CharacterSkinGoalUnlockerState;
struct CharacterSkinProgressionRewardUnlockerState;

// As it is, the skin never becomes available to be bought; the player gets it as a reward.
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

// The skin can be bought once its goal is reached.
class CharacterSkinGoalUnlocker final : public CharacterSkinUnlocker<CharacterSkinGoalUnlockerConfig>,
	public IConsumeGameMetricUnlocker
{
public:
	CharacterSkinGoalUnlocker(std::shared_ptr<const CharacterSkinGoalUnlockerConfig> info,
		const CharacterSkinGoalUnlockerState& state, ICharacterSkinGoalFactory& goals);
	~CharacterSkinGoalUnlocker() override;

	const IGoal& Goal() const { return *_goal; }
	bool CanUnlock() const override;
	bool ConsumeMetric(const IGameMetric& metric) override;

private:
	std::unique_ptr<IGoal> _goal;
};

// The skin can be bought once it was collected as a reward of a progression.
class CharacterSkinProgressionRewardUnlocker final
	: public CharacterSkinUnlocker<CharacterSkinProgressionRewardUnlockerConfig>,
	public IConsumeGameMetricUnlocker
{
public:
	CharacterSkinProgressionRewardUnlocker(
		std::shared_ptr<const CharacterSkinProgressionRewardUnlockerConfig> info,
		std::shared_ptr<CharacterSkinProgressionRewardUnlockerState> state);

	bool CanUnlock() const override;
	bool ConsumeMetric(const IGameMetric& metric) override;

private:
	std::shared_ptr<CharacterSkinProgressionRewardUnlockerState> _state;
};

} // namespace rooftop
