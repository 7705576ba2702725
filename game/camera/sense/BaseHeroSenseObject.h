#pragma once

#include "engine/scene/Component.h"
#include "game/camera/IHeroSenseObject.h"
#include "studio/routines/CoroutineContainer.h"

namespace rooftop {

class IAnalytics;
class IDistrictIdProvider;
class IUnit;
class SignalBus;
enum class IndicatorType;
struct HeroSenseObjectConfig;
struct HeroSenseObjectsSetConfig;

// A thing that the hero's sense finds, with a collider on the same object. It stands out for a while and is marked on the
// screen.
class BaseHeroSenseObject : public Component, public IHeroSenseObject
{
public:
	Ref<OutlineHighlight> Outline;
	std::shared_ptr<const HeroSenseObjectsSetConfig> HighlightItemSetConfig;

	void Construct(SignalBus& signals, const IDistrictIdProvider& districts, IAnalytics& analytics);

	bool IsActive() const override { return _isActive; }
	void SetIsActive(bool isActive) override { _isActive = isActive; }
	bool IsHighlighted() const override { return _isHighlighted; }
	OutlineHighlight* OutlineEffect() const override { return Outline.Get(); }

	// If the object is highlighted already, its time starts again.
	void EnableHighlight() override;
	void DisableHighlight() override;

	void WhenEnabled() override { _isActive = true; }
	void WhenDisabled() override;

	DESCRIBED(BaseHeroSenseObject)

protected:
	virtual rooftop::IndicatorType IndicatorType() const = 0;
	virtual void ConfigureHighlightSettings() {}
	virtual void SetHighlightSettings() {}
	virtual void ResetHighlightSettings() {}

	virtual std::string MarkName() const { return Id(); } // the name by which its mark is removed
	virtual void ShowAlert() { TellAlert(Object(), nullptr); }
	void TellAlert(SceneObject& target, IUnit* unit);

	// Reports that the player has found the object.
	void ReportMarking(std::string_view eventName);

	const HeroSenseObjectConfig& HighlightConfig() const;

private:
	Flow<> DisableLater();

	SignalBus* _signals = nullptr;
	const IDistrictIdProvider* _districts = nullptr;
	IAnalytics* _analytics = nullptr;
	bool _isActive = true;
	bool _isHighlighted = false;
	std::string _alert; // the name of its mark, since an enemy who is destroyed has no id any more
	CoroutineContainer _disableHighlightRunner;
};

} // namespace rooftop
