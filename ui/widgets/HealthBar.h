#pragma once

#include "base/maths/Vector3.h"
#include "engine/flow/Task.h"
#include "engine/scene/Component.h"
#include "studio/routines/CoroutineContainer.h"

namespace rooftop {

class CanvasGroup;
class Slider;
struct Color;
struct Gradient;
struct HealthBarConfiguration;

// Shows a value from 0 to 1. What a hit took stays for a moment as a band of another colour. It fades the nearest
// CanvasGroup, so give it one of its own.
class HealthBar : public Component
{
public:
	Ref<SceneObject> Root;      // grows when the bar is first seen
	Ref<Slider> Health;         // the material of its fill has the colours "_Color1" and "_Color2"
	Ref<Slider> Impact;         // lies behind it and follows later; likewise
	Ref<SceneObject> Separator; // grows while they move
	bool IgnoreChangeAlpha = false;
	bool IsSkipPlayEnableAnimation = false;

	// It shows what it was told as soon as it has a configuration and is seen.
	void SetConfiguration(std::shared_ptr<const HealthBarConfiguration> configuration);

	void SetHealthImpact(float value);   // after a hit or a heal
	void SetHealthNoImpact(float value); // at once
	void Reset();                        // full
	void SetIsVisible(bool isVisible) { SetAlpha(isVisible ? 1 : 0); }
	void ApplyBaseAlpha(); // as visible as its health asks for

	void WhenCreated() override;
	void WhenEnabled() override;

	DESCRIBED(HealthBar)

private:
	void Activate();
	void SetHealth(float value);
	void FollowLowHealth();

	Flow<> Appear();
	void ShowAppearance(float part);
	Flow<> ShowImpact();
	Flow<> Move(Ref<Slider>& fill, float duration, float pulseStart);
	void ShowPulse(float part);
	void EndAnimation();
	Flow<> Blink();

	void SetAlpha(float alpha);

	std::shared_ptr<const HealthBarConfiguration> _configuration;
	Ref<CanvasGroup> _canvasGroup;
	bool _isActivated = false;
	float _currentHealth = 1; // as it shows
	Vector3 _rootScale;       // before it appeared
	Vector3 _separatorScale;
	bool _isAppearing = false;
	Task<> _blink;
	CoroutineContainer _animation; // goes on while the bar is hidden
};

} // namespace rooftop
