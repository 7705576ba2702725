#pragma once

#include "engine/animation/ClipListener.h"
#include "engine/flow/Flows.h"
#include "game/units/animator/AbstractUnitAnimator.h"

#include <deque>

namespace rooftop {

class ISoundsConfiguration;
class IWebRenderer;
class IWebSpawner;
struct GameEffectPreset;
struct WebSpawnConfig;

// The skin of a unit that moves its limbs. Its clips call these methods by their names:
//
//     { "Time": 0.25, "Method": "Check4Hit" }, { "Time": 0.3, "Method": "AnimatorEvent", "Argument": "spawnWeb" }
class UnitAnimator : public AbstractUnitAnimator, public ClipListener
{
public:
	void Construct(IWebSpawner& webs, const ISoundsConfiguration& sounds);

	// The moments of a blow.
	void Check4Hit();
	void Check4HitStart();
	void Check4HitEnd();

	// "step" is only heard for some of the steps, and sounds different for the player.
	void PlaySFX(std::string_view sound);

	void PlayEffect(const std::shared_ptr<const EffectPreset>& preset);
	void ShowDefendEffect();
	void PlayGameEffect(const std::shared_ptr<const GameEffectPreset>& preset);

	// Lines without a lifetime are hidden one after another, the oldest first.
	void WebShoot(const std::shared_ptr<const WebSpawnConfig>& config);
	void WebHide() override;
	void WebHideAll() override;

	void ApplyUnitAttribute(std::string_view attribute);
	void RemoveUnitAttribute(std::string_view attribute);

	// On the layer of skills the unit bumps into nobody. It stays there until the clip resets the layer, ends or is cut short.
	void EnableSkillLayer();
	void ResetLayer();

	std::span<const ClipMethod> ClipMethods() const override { return Methods(); }
	static std::span<const ClipMethod> Methods();

	DESCRIBED(UnitAnimator)

private:
	Flow<> UseSkillLayer(IUnit& unit);

	IWebSpawner* _webs = nullptr;
	const ISoundsConfiguration* _sounds = nullptr;
	std::deque<Ref<IWebRenderer>> _spawnedWebs;
	double _nextStepSound = 0;
	rooftop::Flows _skillLayer{*this};
};

} // namespace rooftop
