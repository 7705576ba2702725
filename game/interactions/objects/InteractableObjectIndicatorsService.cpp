/*
 * Gives spawned interactable objects a bubble and takes it back when they go, prompted by signals
 * or by direct calls. A bubble is either in `_shown`, under the address of its object, or in
 * `_idle`, where it waits for reuse. `Take` gets one from there or creates it, and `Return` puts
 * it back. The addresses serve only as keys and are not dereferenced.
 */
#include "game/interactions/objects/InteractableObjectIndicatorsService.h"

#include "base/events/SignalBus.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/interactions/IInteractableObject.h"
#include "game/interactions/InteractableObjectSettings.h"
#include "game/interactions/InteractionSignals.h"
#include "game/interactions/objects/WorldSpaceIndicator.h"
#include "studio/scene/IGameObjectFactory.h"

namespace rooftop {

// The callbacks capture `this`. `_listeners` is the last member, so the subscriptions are made
// after the containers that they use and are destroyed before them.
InteractableObjectIndicatorsService::InteractableObjectIndicatorsService(
	SignalBus& signals, IGameObjectFactory& objects, const InteractableObjectSettings& settings)
	: _objects(objects), _settings(settings),
	  _listeners{signals.Subscribe<OnSpawnedInteractableObjectSignal>(
					 [this](const OnSpawnedInteractableObjectSignal& signal) { SpawnBubbleIndicator(*signal.InteractableObject); }),
		  signals.Subscribe<OnBeginDestroyInteractableObjectSignal>([this](const OnBeginDestroyInteractableObjectSignal& signal) {
			  DestroyBubbleIndicator(*signal.InteractableObject);
		  }),
		  signals.Subscribe<InteractableObjectStateChangedSignal>([this](const InteractableObjectStateChangedSignal& signal) {
			  SetActiveBubbleIndicator(*signal.InteractableObject, signal.IsInteractable);
		  })}
{
}

void InteractableObjectIndicatorsService::SpawnBubbleIndicator(IInteractableObject& object)
{
	// Adds an empty entry for a new object. A second spawn changes nothing while the bubble lives,
	// but replaces one that was destroyed.
	Bubble& bubble = _shown[&object];
	if (bubble)
		return;
	bubble = Take();
	// A bubble from `_idle` still has the settings of its last use and is inactive, so all is set
	// anew and it is activated at the end.
	bubble->Object().SetParent(&object.IndicatorAnchor());
	bubble->SetIcon(_settings.BubbleIcon);
	bubble->SetLocalPosition(_settings.BubbleIndicatorOffset);
	bubble->SetShowDistance(_settings.BubbleShowDistance);
	bubble->Object().SetActive(true);
}

InteractableObjectIndicatorsService::Bubble InteractableObjectIndicatorsService::Take()
{
	// The template must have a `BubbleWorldSpaceIndicator`, since the result of `Find` is
	// dereferenced.
	if (_idle.empty())
		return *_objects.Instantiate(*_settings.BubbleIndicator, true).Find<BubbleWorldSpaceIndicator>();
	Bubble bubble = std::move(_idle.back());
	_idle.pop_back();
	return bubble;
}

void InteractableObjectIndicatorsService::DestroyBubbleIndicator(IInteractableObject& object)
{
	const auto place = _shown.find(&object);
	if (place == _shown.end())
		return;
	// Comes before the erasing, because `Return` gets a reference into the map.
	Return(place->second);
	_shown.erase(place);
}

void InteractableObjectIndicatorsService::SetActiveBubbleIndicator(IInteractableObject& object, bool isInteractable)
{
	// A hidden bubble stays in `_shown`, so the object gets the same one back when it becomes
	// interactable again.
	if (const auto place = _shown.find(&object); place != _shown.end() && place->second)
		place->second->Object().SetActive(isInteractable);
}

void InteractableObjectIndicatorsService::DestroyAll()
{
	for (const auto& [object, bubble] : _shown)
		Return(bubble);
	_shown.clear();
}

// Bubbles are kept, since the next scene needs them, too.
void InteractableObjectIndicatorsService::Return(const Bubble& bubble)
{
	if (!bubble)
		return; // the bubble was destroyed together with what it hung over
	bubble->Object().SetActive(false);
	// As a child it would be destroyed with its parent, so it is detached before it is kept for
	// the next scene.
	bubble->Object().SetParent(nullptr);
	Scenes::Current().KeepAcrossLoads(bubble->Object());
	_idle.push_back(bubble);
}

} // namespace rooftop
