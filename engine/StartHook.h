#pragma once

namespace rooftop {

// Code that runs by itself before a run's first scene loads, when no container exists yet. Stands beside the function:
//
//     static const StartHook hook(&DebugConfigurationsUtility::LoadConfig);
class StartHook
{
public:
	explicit StartHook(void (*run)());

	static void RunAll();

private:
	void (*_run)();
	const StartHook* _next;
};

} // namespace rooftop
