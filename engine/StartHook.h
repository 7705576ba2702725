#pragma once

namespace rooftop {

// The moments of a run that come by themselves, before any service exists.
enum class StartMoment
{
	CodeLoaded,
	BeforeSplashScreen,
	BeforeSceneLoad, // of the first scene
	AfterSceneLoad,
};

// Code that runs by itself at such a moment. Stands beside the function:
//
//     static const StartHook hook(&DebugConfigurationsUtility::LoadConfig);
class StartHook
{
public:
	explicit StartHook(void (*run)(), StartMoment moment = StartMoment::BeforeSceneLoad);

	static void RunAll(StartMoment moment);

private:
	void (*_run)();
	StartMoment _moment;
	const StartHook* _next;
};

} // namespace rooftop
