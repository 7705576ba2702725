/*
 * Reports the start of the session, puts the loading bar at 0.3 and enters the services step, all
 * within one call.
 */
#include "app/boot/BootstrapState.h"

#include "app/boot/LoadingProgress.h"
#include "app/boot/ServicesInitializeState.h"
#include "studio/TechFunnelLogger.h"
#include "studio/preferences/DailyVisit.h"

namespace rooftop {

void BootstrapState::Enter()
{
	TechFunnelLogger::WriteEvent("BootstrapState.Enter");
	DailyVisit::SessionStarted();
	ShowLoadingProgress(_windowProvider, 0.3f);
	// This exits the present state before it returns, so work added below would run after Exit.
	_stateMachine.Enter<ServicesInitializeState>();
}

void BootstrapState::Exit()
{
	TechFunnelLogger::WriteEvent("BootstrapState.Exit");
}

} // namespace rooftop
