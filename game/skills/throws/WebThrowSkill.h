#pragma once

#include "game/skills/throws/WebThrowSkillModel.h"
#include "game/skills/webs/AbstractWebSkill.h"

namespace rooftop {

class ICameraManager;
class ThrowableEnvironment;
class WebThrowingBehaviour;
enum class ThrowStage;

// Swings something around the hero on a web and throws it: the enemy who hangs on the web, his weapon, or a barrel at him.
class WebThrowSkill final : public AbstractWebSkill
{
public:
	WebThrowSkill(IUnit& unit, const WebThrowSkillModel& model, const IConfigProviderService& configs, IWebSpawner& webs,
		const ICameraManager& cameras);
	~WebThrowSkill() override;

	bool IsAvailable(std::string_view family, ButtonState button) override;

private:
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;
	void OnInterrupt() override;
	void FinalizeSkill() override;

	bool HasSomethingToThrow();

	const WebThrowSkillModel& _model;
	IWebSpawner& _webs;
	const ICameraManager& _cameras;
	std::vector<Ref<ThrowableEnvironment>> _throwableEnvironments; // found by the last `IsAvailable`
	std::shared_ptr<WebThrowingBehaviour> _behaviour;
	ThrowStage _stage;
};

} // namespace rooftop
