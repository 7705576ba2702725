#pragma once

#include "ui/battle/marks/IndicatorView.h"
#include "ui/battle/marks/IndicatorsPopupViewModel.h"
#include "ui/core/ViewList.h"

namespace rooftop {

class Polyline;

// Marks what matters in the world, seen or not, and where the hero's web would go.
class IndicatorsPopupView : public View<IndicatorsPopupView, IndicatorsPopupViewModel>
{
public:
	ViewList<IndicatorView> Indicators;
	Ref<SceneObject> WebIndicator;
	Ref<SceneObject> GeneralStyle; // of the place for the web
	Ref<SceneObject> MissionStyle;
	Ref<Polyline> ChaseLine;       // from the chased car to the zip button
	Vector2 WebChaseIndicatorOffset;

	void AddIndicator(const std::shared_ptr<IndicatorViewModel>& indicator);
	void RemoveIndicator(const std::string& id);
	void SetWebIndicatorPosition(const Vector3& position);
	void SetWebIndicator(bool isShown);
	void SetWebIndicatorStyle(bool isOfMission);

	void LateUpdate() override;

	DESCRIBED(IndicatorsPopupView)

private:
	const IndicatorViewModel* FindIndicator(const std::string& id) const;
	Vector2 CanvasSize() const;
	void DrawChaseLine();
};

} // namespace rooftop
