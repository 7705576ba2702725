#pragma once

#include "base/Ref.h"
#include "base/events/Subscription.h"

#include <memory>
#include <string_view>
#include <vector>

namespace rooftop {

class IActiveSkill;
class IChargesPassiveSkill;
class IConfigProviderService;
class IHasChargesSkill;
class IInputManager;
class IUnit;
struct ActiveSkillLaunchedSignal;
struct InputPopupViewModel;
struct PassiveSkillLaunchResponseSignal;
struct SkillsResources;

// The buttons of the player's hero: one for each family of his skills. They show his charges, cooldowns and energy, and
// press the buttons of the input manager.
class SkillButtons
{
public:
	SkillButtons(InputPopupViewModel& popup, IInputManager& input, const IConfigProviderService& configs);
	~SkillButtons();

	void SetPlayer(IUnit& player);
	void ClearPlayer();

private:
	struct Button;

	void AddActiveSkills(const SkillsResources& resources);
	void AddPassiveSkills(const SkillsResources& resources);
	Button* Add(const SkillsResources& resources, IHasChargesSkill& skill, bool isVisible);
	void AddImprovement(const SkillsResources& resources, IActiveSkill& improvement);
	Button* Find(std::string_view family) const;

	void ShowLaunch(const ActiveSkillLaunchedSignal& signal) const;
	void ShowPassiveLaunch(const PassiveSkillLaunchResponseSignal& signal) const;
	void ShowEnergy() const;
	void ShowOrHide(std::string_view family) const;

	InputPopupViewModel& _popup;
	IInputManager& _input;
	const IConfigProviderService& _configs;
	Ref<IUnit> _player;
	std::vector<std::unique_ptr<Button>> _buttons;
	std::vector<Subscription> _listeners;
};

} // namespace rooftop
