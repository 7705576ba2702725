#pragma once

#include "base/Ref.h"
#include "base/events/Subscription.h"
#include "game/skills/ISkillTaskManager.h"

#include <memory>
#include <span>

namespace rooftop {

class IActiveSkillsManager;
class IUnit;
enum class SkillStatus;
struct ActiveSkillModel;
struct ActiveSkillsUsageSequence;

// Turns the player's buttons into skills. A button goes to the skill that runs, or queues the next one behind it, or puts
// another one in its place, or starts the first of its family that can.
class PlayerSkillTaskManager : public ISkillTaskManager
{
public:
	// Without an order of usage no button starts anything.
	PlayerSkillTaskManager(
		IUnit& unit, IActiveSkillsManager& skills, std::shared_ptr<const ActiveSkillsUsageSequence> usage);

	void Initialize() override {}
	void HandleEvent(std::string_view family, ButtonState button, float duration) override;
	IActiveSkill* GetPreparedSkill(std::string_view family) override;
	SkillLaunchStatus StartSkill(IActiveSkill& skill, ButtonState button, const SkillParameters& parameters) override;

private:
	using Models = std::span<const std::shared_ptr<const ActiveSkillModel>>;

	bool CanStart(std::string_view family) const;
	bool TryContinue(IActiveSkill& running, std::string_view family, ButtonState button);
	bool TryQueue(IActiveSkill& running, std::string_view family, ButtonState button);
	bool TryReplace(IActiveSkill& running, std::string_view family, ButtonState button, const SkillParameters& parameters);
	void TryStart(std::string_view family, ButtonState button, const SkillParameters& parameters);

	// The first of these that can start; null if none can.
	IActiveSkill* FindAvailable(Models models, std::string_view family, ButtonState button) const;

	void Follow(IActiveSkill& skill);
	void HandleStatus(SkillStatus status);

	IUnit& _unit;
	IActiveSkillsManager& _skills;
	std::shared_ptr<const ActiveSkillsUsageSequence> _usage;
	Ref<IActiveSkill> _nextSkill; // waits for the end of the one that is followed
	Subscription _followed;
};

} // namespace rooftop
