#pragma once

#include "engine/animation/ClipListener.h"
#include "engine/flow/Task.h"
#include "studio/lighting/VisualProvider.h"
#include "studio/preferences/StorageData.h"
#include "studio/scene/Singletone.h"

namespace rooftop {

enum class SwitchMethod
{
	Linear,
	Random,
	None,
};
ENUM(SwitchMethod, Linear, Random, None)

// Leads a scene from one palette to the next, and remembers across runs which one came last.
class VisualSetter : public Singletone<VisualSetter>, public ClipListener
{
public:
	bool AutoSetVisual = false; // goes on by itself, from the first palette
	rooftop::SwitchMethod SwitchMethod = SwitchMethod::Linear;
	bool InstantSwith = false;
	float SwitchDuration = 0; // seconds
	Ref<VisualProvider> Provider;
	List<std::shared_ptr<const Palette>> Palettes;

	static void Next() { Instance()->NextVisual(); }

	void NextVisual();
	void UpdateVisual(int palette);
	void UpdateVisual(const std::shared_ptr<const Palette>& palette);

	// For authors: the palette that is shown takes over what the scene looks like.
	void UpdateCurrentPalette();

	void WhenStarted() override;

	CALLED_BY_CONTENT(NextVisual, UpdateCurrentPalette)
	DESCRIBED(VisualSetter)

private:
	void PrepareVisual(int palette);
	void SetVisual(float value);

	std::shared_ptr<const Palette> _currentPalette;
	IntStorageData _currentVisual{"CurrentVisual", 0, true};
	Task<> _coroutine;
	Task<> _next;
};

} // namespace rooftop
