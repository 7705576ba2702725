#pragma once

#include "engine/flow/Flow.h"
#include "engine/scene/Component.h"

namespace rooftop {

class IRenderPipelineRendererFeatureService;
struct HeroSenseDetectorConfig;
struct Material;

// The waves that run from the hero through all that is seen while he searches.
class SensorDetector : public Component
{
public:
	std::shared_ptr<const HeroSenseDetectorConfig> Setting;
	std::shared_ptr<const Material> SensorMaterial; // drawn over the whole picture

	void Construct(IRenderPipelineRendererFeatureService& features) { _features = &features; }

	// Does nothing while waves are still on their way.
	void StartSensor();

	void WhenEnabled() override;
	void WhenDisabled() override;

	DESCRIBED(SensorDetector)

private:
	Flow<> SendWaves();
	Flow<> SendWave();
	void EndSensor();
	void SetLook(float radius);

	IRenderPipelineRendererFeatureService* _features = nullptr;
	bool _startSensor = false;
};

} // namespace rooftop
