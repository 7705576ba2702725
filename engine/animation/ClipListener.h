#pragma once

#include "base/records/Each.h"
#include "engine/animation/AnimationClip.h"

#include <span>

namespace rooftop {

class ClipListener;
class SceneObject;

// A method that content may call by its name.
struct ClipMethod
{
	std::string_view Name;
	void (*Call)(ClipListener& listener, const ClipEvent& event);
};

// A component whose methods are called by content: by the clips that play on its object, and by buttons (`AuthoredCall`).
// They take nothing, a text, "true" or "false", or an asset.
//
//     class Fighter : public Component, public ClipListener
//     {
//     public:
//         void Hit();
//         void PlaySound(const std::string& key);
//         CALLED_BY_CONTENT(Hit, PlaySound)
//         DESCRIBED(Fighter)
//     };
class ClipListener
{
public:
	virtual ~ClipListener() = default;
	virtual std::span<const ClipMethod> ClipMethods() const = 0;

	// Calls the method of all components on the object that have it.
	static void Tell(const SceneObject& object, const ClipEvent& event);
	static bool IsHeard(const SceneObject& object, std::string_view method);
};

// What the event's argument names.
std::shared_ptr<void> FindArgument(const ClipEvent& event, const Description& type);

template<class Owner>
void CallClipMethod(Owner& owner, void (Owner::*method)(), const ClipEvent&)
{
	(owner.*method)();
}

template<class Owner>
void CallClipMethod(Owner& owner, void (Owner::*method)(bool), const ClipEvent& event)
{
	(owner.*method)(event.Argument == "true");
}

template<class Owner>
void CallClipMethod(Owner& owner, void (Owner::*method)(const std::string&), const ClipEvent& event)
{
	(owner.*method)(event.Argument);
}

template<class Owner>
void CallClipMethod(Owner& owner, void (Owner::*method)(std::string_view), const ClipEvent& event)
{
	(owner.*method)(event.Argument);
}

template<class Owner, class T>
void CallClipMethod(
	Owner& owner, void (Owner::*method)(const std::shared_ptr<const T>&), const ClipEvent& event)
{
	(owner.*method)(std::static_pointer_cast<const T>(FindArgument(event, RecordOf<T>::Info)));
}

template<class Owner, class Function>
Owner& AsOwnerOf(Function Owner::*, ClipListener& listener)
{
	return dynamic_cast<Owner&>(listener);
}

template<auto Method>
constexpr ClipMethod ClipMethodOf(std::string_view name)
{
	return {name, [](ClipListener& listener, const ClipEvent& event) {
		CallClipMethod(AsOwnerOf(Method, listener), Method, event);
	}};
}

} // namespace rooftop

#define CALLED_BY_CONTENT(...) \
	std::span<const rooftop::ClipMethod> ClipMethods() const override \
	{ \
		static constexpr rooftop::ClipMethod methods[] = {EACH(ROOFTOP_CLIP_METHOD, __VA_ARGS__)}; \
		return methods; \
	}
#define ROOFTOP_CLIP_METHOD(method) \
	{#method, [](rooftop::ClipListener& listener, const rooftop::ClipEvent& event) { \
		rooftop::CallClipMethod(dynamic_cast<Described&>(listener), &Described::method, event); \
	}},
