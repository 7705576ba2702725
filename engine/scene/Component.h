#pragma once

#include "base/Ref.h"
#include "base/records/Describe.h"
#include "base/records/Polymorphic.h"

#include <cstdint>
#include <memory>
#include <type_traits>

namespace rooftop {

class CharacterController;
class Collider;
class Flows;
class SceneObject;
struct CharacterHit;
enum class Placing;

// A part of a scene object. A class overrides the hooks that it needs, as public members; those that it
// leaves out cost nothing. It has a default constructor and a description:
//
//     class Spinner : public Component
//     {
//     public:
//         float Speed = 90;                    // authored
//         void Construct(IWind& wind);         // the services that it needs, if any
//         void Update() override;
//         DESCRIBED(Spinner)
//     };
//     DESCRIBE_DERIVED(Spinner, Component, Speed)
//
// `Construct` comes before every hook. What escapes from a hook is logged with the object's path; the rest
// goes on.
class Component : public Polymorphic, public Referable
{
public:
	// The hooks below, a bit each.
	enum class Hook : std::uint32_t
	{
		Created = 1,
		Enabled = 2,
		Started = 4,
		PhysicsStep = 8,
		Update = 16,
		LateUpdate = 32,
		Disabled = 64,
		Destroyed = 128,
		Animate = 256,
		Changed = 512,
		TriggerEntered = 1024,
		TriggerLeft = 2048,
		CollisionEntered = 4096,
		CollisionLeft = 8192,
		CharacterHit = 16384,
		HitByCharacter = 32768,
	};

	Component();
	~Component() override;

	SceneObject& Object() const { return *_object; }

	// The component's class.
	const Description& Kind() const { return *_kind; }

	// The component as a type that is told at run time; null where it isn't one.
	void* SeenAs(const Description& type) const;

	// Its own switch. It runs while it is enabled and its object is active in the hierarchy.
	bool IsEnabled() const { return _isEnabled; }
	void SetEnabled(bool isEnabled);
	bool IsRunning() const { return _isRunning; }

	// Its long flows. They end whenever it stops running.
	rooftop::Flows& Flows();

	// Once, when its object is active in the hierarchy for the first time. All components that become active
	// together are created before the first of them is enabled. What is used before it is shown, such as a
	// window that is bound first, has this brought forward by `Lifecycle::Create`.
	virtual void WhenCreated() {}

	// Each time that it begins to run.
	virtual void WhenEnabled() {}

	// Once, before the first `PhysicsStep`, `Update` or `LateUpdate`.
	virtual void WhenStarted() {}

	// In every physics step and frame while it runs, in the order in which the components were enabled. One
	// that is enabled in the middle of such a round waits for the next. `Animate` is for what plays clips: it
	// comes when the frame's flows have run.
	virtual void PhysicsStep() {}
	virtual void Update() {}
	virtual void Animate() {}
	virtual void LateUpdate() {}

	// Each time that it stops running, before it is destroyed too. Its flows have ended by then.
	virtual void WhenDisabled() {}

	// Once, at the end of the frame in which it was destroyed, if it was ever created.
	virtual void WhenDestroyed() {}

	// Its object got another parent. Whether that makes it active or inactive is told afterwards.
	virtual void WhenMoved(Placing) {}

	// At the end of a physics step, while it runs: another collider began or ceased to overlap one of its
	// object or of its body, and one of the two is a trigger. What is disabled or destroyed inside a trigger
	// never leaves it.
	virtual void WhenTriggerEntered(Collider&) {}
	virtual void WhenTriggerLeft(Collider&) {}

	// Like the two above, for bodies that bump into each other, or into whatever is in their way.
	virtual void WhenCollisionEntered(Collider&) {}
	virtual void WhenCollisionLeft(Collider&) {}

	// In each move of its object's CharacterController, for every collider that was in the way.
	virtual void WhenCharacterHit(const CharacterHit&) {}

	// The same move, told to the object of each collider that was in the way.
	virtual void WhenHitByCharacter(CharacterController&) {}

	// For components that others keep track of, such as colliders. Called in the middle of a change, whether the
	// component runs or not: its object moves in the world or to another layer, or a live value changes. It may only
	// take a note of that.
	virtual void WhenChanged() {}

	// Which of the hooks a class or one of its bases has.
	template<class T>
	static consteval std::uint32_t HooksOf()
	{
		return BitOf(Hook::Created, &T::WhenCreated) | BitOf(Hook::Enabled, &T::WhenEnabled)
			| BitOf(Hook::Started, &T::WhenStarted) | BitOf(Hook::PhysicsStep, &T::PhysicsStep)
			| BitOf(Hook::Update, &T::Update) | BitOf(Hook::LateUpdate, &T::LateUpdate)
			| BitOf(Hook::Disabled, &T::WhenDisabled) | BitOf(Hook::Destroyed, &T::WhenDestroyed)
			| BitOf(Hook::Animate, &T::Animate) | BitOf(Hook::Changed, &T::WhenChanged)
			| BitOf(Hook::TriggerEntered, &T::WhenTriggerEntered)
			| BitOf(Hook::TriggerLeft, &T::WhenTriggerLeft)
			| BitOf(Hook::CollisionEntered, &T::WhenCollisionEntered)
			| BitOf(Hook::CollisionLeft, &T::WhenCollisionLeft)
			| BitOf(Hook::CharacterHit, &T::WhenCharacterHit)
			| BitOf(Hook::HitByCharacter, &T::WhenHitByCharacter);
	}

private:
	friend class HookList;
	friend class Lifecycle;
	friend class ObjectCopier;
	friend class SceneObject;

	template<class Owner, class... Arguments>
	static consteval std::uint32_t BitOf(Hook hook, void (Owner::*)(Arguments...))
	{
		return std::is_same_v<Owner, Component> ? 0 : static_cast<std::uint32_t>(hook);
	}

	bool Has(Hook hook) const { return (_hooks & static_cast<std::uint32_t>(hook)) != 0; }
	void LogError() const; // what is being caught escaped from one of its hooks

	SceneObject* _object = nullptr;
	const Description* _kind = nullptr;
	std::unique_ptr<rooftop::Flows> _flows;
	std::uint32_t _hooks = 0;
	std::uint32_t _places[5] = {}; // in the lists of those whose hooks come by themselves, from 1 on
	bool _isEnabled = true;
	bool _isCreated = false;
	bool _isStarted = false;
	bool _isRunning = false;
};

} // namespace rooftop
