/*
 * Passes every visibility change that the panel raises after Initialize on to analytics, and keeps
 * the subscription as a member.
 */
#include "app/testing/DebugPanelVisibilityMonitor.h"

#include "app/testing/IDebugOptionsPanel.h"
#include "game/analytics/IAnalytics.h"

namespace rooftop {

void DebugPanelVisibilityMonitor::Initialize()
{
	_visibility = _panel.VisibilityChanged.Subscribe(
		[this](bool isVisible) { _analytics.DebugPanelVisibilityChanged(isVisible); });
}

} // namespace rooftop
