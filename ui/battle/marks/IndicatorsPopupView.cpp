/*
 * Holds a list of markers, one for each id, and moves them all in LateUpdate, with the canvas size
 * taken once per frame. Without a camera they stay where they are. It also places the web
 * indicator, which has setters of its own, and draws a line between the car and the button while
 * the mission style is on.
 */
#include "ui/battle/marks/IndicatorsPopupView.h"

#include "engine/cameras/Camera.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Polyline.h"

namespace rooftop {

DESCRIBE_DERIVED(IndicatorsPopupView, ViewBase, Indicators, WebIndicator, GeneralStyle, MissionStyle, ChaseLine,
	WebChaseIndicatorOffset)

const IndicatorViewModel* IndicatorsPopupView::FindIndicator(const std::string& id) const
{
	for (int i = 0; i < Indicators.Count(); ++i)
		if (Indicators[i].ViewModel()->Id.Value() == id)
			return Indicators[i].ViewModel();
	return nullptr;
}

void IndicatorsPopupView::AddIndicator(const std::shared_ptr<IndicatorViewModel>& indicator)
{
	// A second marker with the same id is dropped, and the first stays as it is.
	if (!FindIndicator(indicator->Id.Value()))
		Indicators.Add(indicator);
}

void IndicatorsPopupView::RemoveIndicator(const std::string& id)
{
	if (const IndicatorViewModel* indicator = FindIndicator(id))
		Indicators.Remove(*indicator);
}

Vector2 IndicatorsPopupView::CanvasSize() const { return Canvas::FindAbove(Object())->Area().Size(); }

void IndicatorsPopupView::SetWebIndicatorPosition(const Vector3& position)
{
	const Camera* camera = ViewModel()->MainCamera.Value().Get();
	if (!camera)
		return;
	const Vector3 seen = camera->WorldToViewport(position);
	const Vector2 size = CanvasSize();
	// Counted from the corner of the canvas, not from the middle as in IndicatorView: the centre
	// of a 1920 by 1080 canvas is (960, 540).
	WebIndicator->Find<Rectangle>()->SetPosition({seen.x * size.x, seen.y * size.y});
}

void IndicatorsPopupView::SetWebIndicator(bool isShown)
{
	WebIndicator->SetActive(isShown);
	if (!isShown)
		ChaseLine->Points.Clear();
}

void IndicatorsPopupView::SetWebIndicatorStyle(bool isOfMission)
{
	GeneralStyle->SetActive(!isOfMission);
	MissionStyle->SetActive(isOfMission);
}

void IndicatorsPopupView::LateUpdate()
{
	if (!ViewModel())
		return;
	if (const Camera* camera = ViewModel()->MainCamera.Value().Get())
	{
		const Vector2 size = CanvasSize();
		for (int i = 0; i < Indicators.Count(); ++i)
			Indicators[i].Follow(*camera, size);
	}
	if (ViewModel()->IsWebIndicatorHasMissionStyle.Value())
		DrawChaseLine();
}

void IndicatorsPopupView::DrawChaseLine()
{
	const Rectangle* car = ViewModel()->CarIndicator.Value().Get();
	const Rectangle* button = ViewModel()->ZipButton.Value().Get();
	// If either end is missing, the line keeps the points it had.
	if (!car || !button)
		return;
	const Rectangle& line = *ChaseLine->Object().Find<Rectangle>();
	// Both ends are brought into the space of the line, since they belong to other rectangles, and
	// the offset is added there.
	ChaseLine->Points = {car->ToOther({}, line), button->ToOther({}, line) + WebChaseIndicatorOffset};
}

} // namespace rooftop
