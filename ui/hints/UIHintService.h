#pragma once

#include "base/maths/Curve.h"
#include "base/maths/Vector3.h"
#include "engine/flow/Flow.h"
#include "engine/scene/Component.h"

namespace rooftop {

class Label;
class LocalizedLabel;
struct LocalizationId;

// Short texts that rise and vanish, also while the game is paused.
class UIHintService : public Component
{
public:
	Ref<SceneObject> HintParent;
	std::shared_ptr<const LocalizedLabel> DefaultHint;
	float HintLifeDuration = 4;  // seconds; cash takes half of it
	float MoveHeight = 10;
	Curve MovementDefaultCurve;  // from 0 to 1, the whole way
	Curve MovementCashCurve;
	Curve OpacityCurve;
	Ref<SceneObject> CashPoint;  // where cash appears
	std::shared_ptr<const Label> CashMessage;

	void ShowDefault(const Vector3& position, const LocalizationId& text);
	void ShowCash(int amount);

	DESCRIBED(UIHintService)

private:
	Flow<> Rise(Ref<Label> text, Vector3 start, Vector3 end, float duration, Curve movement);
};

} // namespace rooftop
