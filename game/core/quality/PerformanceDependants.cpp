/*
 * Switches sounds, objects, outlines and renderers on or off as the quality changes. The common
 * base subscribes to the performance service and passes the settings on to SettingsUpdated, once
 * at construction and then after each change. Sounds and objects compare the level with their
 * minimum, while outlines and renderers go by the settings themselves. Triggers and a flow that
 * watches the distance decide between those changes.
 */
#include "game/core/quality/PerformanceDependants.h"

#include "base/container/Container.h"
#include "engine/audio/AudioSource.h"
#include "engine/cameras/Camera.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/physics/Collider.h"
#include "engine/rendering/LodGroup.h"
#include "engine/rendering/OutlineHighlight.h"
#include "engine/rendering/Renderer.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/core/IPerformanceService.h"
#include "game/units/UnitLayers.h"
#include "metagame/config/quality/IQualitySettingsConfiguration.h"
#include "metagame/core/PerformanceSettingsData.h"

namespace rooftop {

DESCRIBE_DERIVED(AbstractPerformanceDependantComponent, Component)
DESCRIBE_DERIVED(
	PerformanceDependantAudioSource, AbstractPerformanceDependantComponent, AudioSource, MinimalQualityLevel)
DESCRIBE_DERIVED(PerformanceDependantSceneObject, AbstractPerformanceDependantComponent, SceneObject, SceneObjectLODGroup,
	MinimalQualityLevel)
DESCRIBE_DERIVED(PerformanceDependantOutline, AbstractPerformanceDependantComponent, Outline)
DESCRIBE_DERIVED(PerformanceDependantRenderer, AbstractPerformanceDependantComponent)

void AbstractPerformanceDependantComponent::Construct(IPerformanceService& performance)
{
	// Comes first, because SettingsUpdated may ask IsAllowed, which reads this pointer.
	_performance = &performance;
	performance.OnSettingsUpdated
		.Subscribe([this](const PerformanceSettingsData& settings) { SettingsUpdated(settings); })
		.EndWith(*this);
	// The event tells of later changes only, so the present state is applied by hand.
	SettingsUpdated(performance.CurrentPerformanceSettings());
}

bool AbstractPerformanceDependantComponent::IsAllowed(QualityLevel minimal) const
{
	return _performance->CurrentQualityLevel() >= minimal;
}

// --- Sounds

static bool IsPlayer(const Collider& collider)
{
	// The collider's own object must be on the player's layer; its parents are not asked.
	return collider.Object().Layer() == Layers::Current().Find(LayerName::Player);
}

void PerformanceDependantAudioSource::SettingsUpdated(const PerformanceSettingsData&)
{
	// A blend below 0.5 counts as a sound without a place and plays wherever the player is. From
	// 0.5 on it is off here, and entering the trigger turns it on.
	if (AudioSource)
		AudioSource->SetEnabled(IsAllowed(MinimalQualityLevel) && AudioSource->SpatialBlend < 0.5f);
}

void PerformanceDependantAudioSource::WhenTriggerEntered(Collider& other)
{
	if (AudioSource && IsPlayer(other))
		AudioSource->SetEnabled(IsAllowed(MinimalQualityLevel));
}

void PerformanceDependantAudioSource::WhenTriggerLeft(Collider& other)
{
	if (AudioSource && IsPlayer(other))
		AudioSource->SetEnabled(false);
}

// --- Objects

void PerformanceDependantSceneObject::SettingsUpdated(const PerformanceSettingsData&)
{
	// Only the level counts, so a quality step that changes single settings leaves these objects
	// as they are.
	const bool isAllowed = IsAllowed(MinimalQualityLevel);
	if (SceneObjectLODGroup)
		SceneObjectLODGroup->SetEnabled(isAllowed);
	if (SceneObject)
		SceneObject->SetActive(isAllowed);
}

// --- Outlines

void PerformanceDependantOutline::SettingsUpdated(const PerformanceSettingsData& settings)
{
	// Both are kept for WatchDistance, which looks at them at its next round, at most about half a
	// second later.
	_isOutlineEnabledInSettings = settings.UnitsOutline;
	_outlineEnableDistance = settings.UnitsOutlineDistance;
	if (Outline)
		Outline->SetEnabled(false); // until the next look at the distance
}

void PerformanceDependantOutline::WhenEnabled() { Flows().Start(WatchDistance()); }

Flow<> PerformanceDependantOutline::WatchDistance()
{
	constexpr float CheckInterval = 0.5f;
	while (true)
	{
		// The search is repeated in each round while there is no outline, so one that is added
		// later is still found.
		if (!Outline)
			Outline = Object().FindInChildren<OutlineHighlight>();
		if (const Camera* camera = Camera::FindMain(); camera && Outline)
		{
			const Vector3 way = camera->Object().Position() - Object().Position();
			// Squares are compared to save the root. With a distance of 20, a way of (12, 0, 16)
			// gives 144 + 256 = 400 and is just near enough.
			const bool isNear = way.SquaredLength() <= _outlineEnableDistance * _outlineEnableDistance;
			Outline->SetEnabled(_isOutlineEnabledInSettings && isNear);
		}
		co_await Delay(CheckInterval);
	}
}

// --- Shaders

void PerformanceDependantRenderer::Construct(const IQualitySettingsConfiguration& levels)
{
	// The shaders that at least one of these three levels lists. Renderers that use none of them
	// are left alone at every quality.
	std::unordered_set<std::string> expensive;
	for (const QualityLevel level : {QualityLevel::Low, QualityLevel::Medium, QualityLevel::High})
		expensive.merge(levels.GetPerformanceSettings(level).ActiveShaders);
	for (Renderer* renderer : Object().FindAllInChildren<Renderer>())
	{
		// The first material with such a shader decides for the whole renderer. Empty material
		// slots are skipped.
		const auto material = std::ranges::find_if(
			renderer->Materials, [&](const auto& shared) { return shared && expensive.contains(shared->Shader); });
		if (material != renderer->Materials.end())
			_dependants.push_back({*renderer, (*material)->Shader});
	}
	// The base must be constructed before this, as Performance() reads its pointer. Its own first
	// call found _dependants still empty, so the settings are applied again now that the list is
	// filled.
	SettingsUpdated(Performance().CurrentPerformanceSettings());
}

void PerformanceDependantRenderer::SettingsUpdated(const PerformanceSettingsData& settings)
{
	// The list is made once, so a renderer may be gone by now. A shader listed for High alone has
	// its renderers off at Low and Medium.
	for (const Dependant& dependant : _dependants)
		if (dependant.Renderer)
			dependant.Renderer->SetEnabled(settings.ActiveShaders.contains(dependant.Shader));
}

} // namespace rooftop
