#pragma once

#include "game/audio/SoundKey.h"
#include "game/skills/SkillModel.h"
#include "game/skills/webs/AbstractWebSkill.h"
#include "game/units/AnimatorTriggerInfo.h"

namespace rooftop {

struct WebAirYankSkillModel;
struct WebStrikeSkillModel;
struct WebThrowSkillModel;
struct WebYankSkillModel;

// One button for all attacks by web: he shoots at somebody's chest, and what the player does with the button decides how it
// goes on. A tap strikes; a held button throws, or else yanks. Of all these the hero uses those that he has, the first that can.
struct WebSkillLauncherModel final : ActiveSkillModel
{
	AnimatorTriggerInfo WebShootTrigger;
	float WebSpawnDuration = 0.1f;      // seconds by which the web may come late
	float WaitForContinueDuration = 0;  // the hero waits for the button twice as long
	SoundKey WebImpactSound;            // played where the web sticks

	// Replaces all attacks below. The launcher then shoots no web of its own.
	std::shared_ptr<const rooftop::WebAirYankSkillModel> WebAirYankSkillModel;

	List<std::shared_ptr<const WebThrowSkillModel>> WebThrowSkillModels = Empty;
	List<std::shared_ptr<const WebYankSkillModel>> WebYankSkillModels = Empty;
	List<std::shared_ptr<const WebStrikeSkillModel>> WebStrikeSkillModels = Empty;
	List<std::shared_ptr<const WebStrikeSkillModel>> WebStrikeSkillModelsVariant2 = Empty; // one of the two lists is drawn

	std::vector<std::shared_ptr<const ActiveSkillModel>> FollowUps() const; // all attacks that may follow
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(WebSkillLauncherModel)
};

class WebSkillLauncher final : public AbstractWebSkill
{
public:
	WebSkillLauncher(IUnit& unit, const WebSkillLauncherModel& model, const IConfigProviderService& configs, IWebSpawner& webs);

	// Available if there is an enemy, and an attack that can follow.
	bool IsAvailable(std::string_view family, ButtonState button) override;
	bool TryContinue(ButtonState button) override;

private:
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void OnSkillComplete() override {} // whoever follows wraps the enemy in web, and frees him
	void OnInterrupt() override {}
	void FinalizeSkill() override;
	void AnimatorEventsListener(std::string_view event) override;

	bool TryAirYank(ButtonState button);
	Flow<> Shoot();
	Flow<> WaitForButton();

	IWebSkill* FindFollowUp(); // the attack that fits the button's state
	bool IsAnySkillAvailable(ButtonState button);
	template<class... Lists> IWebSkill* GetAvailableSkillInLists(ButtonState button, const Lists&... lists);
	IWebSkill* GetAvailableSkill(const ActiveSkillModel& model, ButtonState button);

	const List<std::shared_ptr<const WebStrikeSkillModel>>& GetWebStrikeSkills() const;
	void InitRandomWebStrikeVariant();

	const WebSkillLauncherModel& _model;
	IWebSpawner& _webs;
	ButtonState _buttonState;
	bool _webSpawned = false;
	int _webStrikeVariant = 0;
	Subscription _impact;
};

} // namespace rooftop
