#pragma once

#include "engine/scene/Component.h"
#include "game/city/daytime/TimeModeState.h"
#include "metagame/core/TimeMode.h"

namespace rooftop {

class IEnvironmentService;

struct SceneObjectModePair
{
	Ref<rooftop::SceneObject> SceneObject;
	bool UseForRuntime = true; // if false, the object only helps authors

	DESCRIBED(SceneObjectModePair)
};

// Objects that are there only at one time of the day.
struct TimeModePair
{
	rooftop::TimeMode TimeMode = TimeMode::Day;
	List<SceneObjectModePair> SceneObjectModePairs = Empty;

	DESCRIBED(TimeModePair)
};

// Lights its scene for the day and for the night in turn: each time that the scene is loaded it is the other one.
class TimeModeSystem final : public Component
{
public:
	TimeModeState Day;
	TimeModeState Night;
	List<TimeModePair> EnableSceneObjects = Empty;
	List<std::string> UnlitShaderNames = Empty; // what they draw has no place in a lightmap

	TimeMode ActiveTimeMode() const { return _activeTimeMode; }
	TimeMode PreviousTimeMode() const { return _activeTimeMode == TimeMode::Day ? TimeMode::Night : TimeMode::Day; }

	void LoadTimeModeState(TimeMode newTimeMode, std::optional<TimeMode> oldTimeMode = {});

	// For authors: the mode takes over what the scene looks like, or only its baked light.
	void SaveTimeModeState(TimeMode timeMode);
	void UpdateLightmapState(TimeMode timeMode);
	void Cleanup(); // after a change of `UnlitShaderNames`

	TimeModeState& GetTimeModeState(TimeMode timeMode) { return timeMode == TimeMode::Day ? Day : Night; }

	void Construct(IEnvironmentService& environmentService);
	void WhenCreated() override;

	DESCRIBED(TimeModeSystem)

private:
	const TimeModePair* FindObjects(TimeMode timeMode) const;
	void ForgetUnlitPlaces(TimeModeState& state) const;

	IEnvironmentService* _environmentService = nullptr;
	TimeMode _activeTimeMode = TimeMode::Day;
};

} // namespace rooftop
