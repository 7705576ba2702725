#pragma once

#include "base/events/Subscription.h"
#include "engine/flow/Flow.h"
#include "engine/scene/Component.h"
#include "metagame/core/QualityLevel.h"

#include <vector>

namespace rooftop {

class AudioSource;
class IPerformanceService;
class IQualitySettingsConfiguration;
class LodGroup;
class OutlineHighlight;
class Renderer;
struct PerformanceSettingsData;

// Something that the scene has only if the phone can bear it. It follows every change of quality.
class AbstractPerformanceDependantComponent : public Component
{
public:
	void Construct(IPerformanceService& performance);

	DESCRIBED(AbstractPerformanceDependantComponent)

protected:
	// Called once at the start, and after each change.
	virtual void SettingsUpdated(const PerformanceSettingsData& settings) = 0;

	const IPerformanceService& Performance() const { return *_performance; }
	bool IsAllowed(QualityLevel minimal) const;

private:
	IPerformanceService* _performance = nullptr;
};

// A sound that comes from a place is heard only while the player is inside the trigger of this object.
class PerformanceDependantAudioSource : public AbstractPerformanceDependantComponent
{
public:
	Ref<rooftop::AudioSource> AudioSource;
	QualityLevel MinimalQualityLevel = QualityLevel::Low;

	void WhenTriggerEntered(Collider& other) override;
	void WhenTriggerLeft(Collider& other) override;

	DESCRIBED(PerformanceDependantAudioSource)

private:
	void SettingsUpdated(const PerformanceSettingsData&) override;
};

class PerformanceDependantSceneObject : public AbstractPerformanceDependantComponent
{
public:
	Ref<rooftop::SceneObject> SceneObject;
	Ref<LodGroup> SceneObjectLODGroup; // may be missing
	QualityLevel MinimalQualityLevel = QualityLevel::Low;

	DESCRIBED(PerformanceDependantSceneObject)

private:
	void SettingsUpdated(const PerformanceSettingsData&) override;
};

// An outline that is there only near the camera.
class PerformanceDependantOutline : public AbstractPerformanceDependantComponent
{
public:
	Ref<OutlineHighlight> Outline; // by default the first on or below its object, such as that of a unit's skin

	void WhenEnabled() override;

	DESCRIBED(PerformanceDependantOutline)

private:
	void SettingsUpdated(const PerformanceSettingsData& settings) override;
	Flow<> WatchDistance();

	bool _isOutlineEnabledInSettings = false;
	float _outlineEnableDistance = 0;
};

// Everything of its object that is drawn with an expensive shader, while the quality allows that shader.
class PerformanceDependantRenderer : public AbstractPerformanceDependantComponent
{
public:
	void Construct(const IQualitySettingsConfiguration& levels);

	DESCRIBED(PerformanceDependantRenderer)

private:
	struct Dependant
	{
		Ref<rooftop::Renderer> Renderer;
		std::string Shader;
	};

	void SettingsUpdated(const PerformanceSettingsData& settings) override;

	std::vector<Dependant> _dependants;
};

} // namespace rooftop
