/*
 * Reports the start of the game, its tracking ticks and changes of the graphics settings. Loading
 * figures are read from the frame loop, the screen and the device at the moment of the call, while
 * a change of settings is described by its caller. Device details are appended by a local helper
 * that fills the event before it is sent.
 */
#include "base/maths/Maths.h"
#include "engine/frame/FrameLoop.h"
#include "engine/rendering/Screen.h"
#include "game/analytics/AttributionEventsConfig.h"
#include "game/analytics/DeviceTrackingData.h"
#include "game/analytics/IAnalytics.h"
#include "metagame/core/DynamicQualityStage.h"
#include "metagame/core/QualityLevel.h"
#include "studio/phone/AndroidDevice.h"

namespace rooftop {

namespace {

// A null device is replaced by a default DeviceTrackingData, so the event keeps the same set of
// keys whether or not the device is known.
void AddDeviceTrackingData(const DeviceTrackingData* device, EventData& data)
{
	const DeviceTrackingData known = device ? *device : DeviceTrackingData();
	data.Add("ShaderLevel", known.ShaderLevel);
	data.Add("VRam", known.VRam);
	data.Add("Cpus", known.Cpus);
	data.Add("CpuFrequency", known.CpuFrequency);
	data.Add("SystemMemorySize", known.SystemMemorySize);
	data.Add("Width", known.Width);
	data.Add("MaxComputeBufferInputsVertex", known.MaxComputeBufferInputsVertex);
	data.Add("MaxComputeBufferInputsFragment", known.MaxComputeBufferInputsFragment);
	data.Add("MaxComputeBufferInputsGeometry", known.MaxComputeBufferInputsGeometry);
	data.Add("MaxComputeBufferInputsCompute", known.MaxComputeBufferInputsCompute);
	data.Add("MaxComputeWorkGroupSize", known.MaxComputeWorkGroupSize);
	data.Add("MaxComputeWorkGroupSizeZ", known.MaxComputeWorkGroupSizeZ);
	data.Add("ConstantBufferOffsetAlignment", known.ConstantBufferOffsetAlignment);
}

} // namespace

void IAnalytics::ControlGroup() { SendTokenEvent("ControlGroup", &AttributionEventsConfig::ControlGroupEventToken); }

void IAnalytics::GameLoaded()
{
	// The duration is the frame loop's real time in whole milliseconds: 12.3456 seconds are sent
	// as 12346. It is read on this call, so calling later reports a longer load. Width and height
	// are nested under ScreenResolution.
	const Screen& screen = Screen::Current();
	SendProductEvent("GameLoaded", {{"Duration", RoundToInt(FrameLoop::Current().Time().RealTime() * 1000)},
		{"RAM", AndroidDevice::GetDeviceTotalMemoryMb()},
		{"ScreenResolution", EventData{{"Width", screen.Width}, {"Height", screen.Height}}}});
}

void IAnalytics::SendInGameTrackingEvent(int counter, int activationNumber)
{
	SendProductEvent("InGameTracking", {{"Counter", counter}, {"ActivationNumber", activationNumber}});
}

void IAnalytics::DebugPanelVisibilityChanged(bool isVisible)
{
	SendProductEvent("DebugPanelVisibilityChanged", {{"IsVisible", isVisible}});
}

// The frame figures are integers and sent as they come. Nothing is scaled here, unlike the ratios
// in AddPerformanceTrackingData, so the caller decides the unit of slowFrameRatio and targetSfr.
void IAnalytics::ReportSwitchingSettingsData(const DeviceTrackingData* device, QualityLevel quality,
	DynamicQualityStage previousSettings, DynamicQualityStage newSettings, std::string_view gradeType, int targetSfr,
	int averageFps, int slowFrameRatio, int partQualityIndex)
{
	EventData data{{"Quality", quality}, {"PreviousSettings", previousSettings}, {"NewSettings", newSettings},
		{"GradeType", gradeType}, {"TargetSFR", targetSfr}, {"AverageFPS", averageFps},
		{"SlowFrameRatio", slowFrameRatio}, {"PartQualityIndex", partQualityIndex}};
	AddDeviceTrackingData(device, data);
	SendProductEvent("SwitchingGraphicsSettings", std::move(data));
}

} // namespace rooftop
