#pragma once

#include "base/Errors.h"

#include <cstddef>
#include <cstdint>
#include <type_traits>
#include <typeinfo>
#include <utility>

namespace rooftop {

class EndsWith;

// Whether a thing that others refer to still counts. Outlives the thing as long as someone refers to it.
struct Life
{
	std::uint32_t References = 0;
	bool IsGone = false;  // destroyed for everyone who asks
	bool IsFreed = false; // its memory is no more
	EndsWith* FirstToEnd = nullptr;

	void End();
};

// The base of everything that may be destroyed while others refer to it: scene objects, components, units, skills.
class Referable
{
public:
	Referable() = default;
	Referable(const Referable&) {}
	Referable& operator=(const Referable&) { return *this; }

	bool IsGone() const { return _life && _life->IsGone; }

	// From now on it counts as destroyed; clean-up may still use it until its memory goes at the end of the frame.
	// What ends with it ends now.
	void MarkGone()
	{
		if (_life)
			_life->End();
		else
			_life = &GoneUnseen;
	}

protected:
	~Referable()
	{
		if (!_life || _life == &GoneUnseen)
			return;
		_life->End();
		_life->IsFreed = true;
		if (--_life->References == 0)
			delete _life;
	}

private:
	friend class AnyRef;
	friend class EndsWith;

	Life& OwnLife() const
	{
		if (!_life || _life == &GoneUnseen)
			_life = new Life{.References = 1, .IsGone = _life != nullptr};
		return *_life;
	}

	// Shared by all that are gone and that nobody has ever referred to, since most things end like that.
	static inline Life GoneUnseen{.IsGone = true};

	mutable Life* _life = nullptr;
};

// Something that ends as soon as a thing counts as gone: its flows, for example.
class EndsWith
{
public:
	EndsWith(const EndsWith&) = delete;

protected:
	EndsWith() = default;
	explicit EndsWith(const Referable& thing);
	~EndsWith();

	virtual void End() = 0;

private:
	friend struct Life;

	void Unlink();

	Life* _life = nullptr;
	EndsWith* _next = nullptr;   // what ends with the same thing
	EndsWith** _place = nullptr; // points here; null once this has ended
};

// What all references share, so that templates can lead them to the copy without knowing their types.
class AnyRef
{
public:
	AnyRef() = default;
	AnyRef(const AnyRef& other) : _target(other._target), _life(other._life) { Hold(); }
	AnyRef(AnyRef&& other) noexcept
		: _target(std::exchange(other._target, nullptr)), _life(std::exchange(other._life, nullptr)) {}
	AnyRef& operator=(AnyRef other) noexcept
	{
		std::swap(_target, other._target);
		std::swap(_life, other._life);
		return *this;
	}
	~AnyRef()
	{
		if (_life && --_life->References == 0)
			delete _life;
	}

	// True while the thing exists: false when none was set, and as soon as it is destroyed.
	explicit operator bool() const { return _life && !_life->IsGone; }

	// True when one was set, whether it still exists or not.
	bool IsSet() const { return _life != nullptr; }

	// True for two references to one thing, whatever types they declare.
	bool IsSameAs(const AnyRef& other) const { return _life == other._life; }

	// `target` is the thing seen as the type that the reference declares.
	void SetUntyped(void* target, const Referable& thing) { *this = AnyRef(target, thing); }

	// The key is the same for all references to one thing, and for the thing itself once someone has referred to it.
	const void* Key() const { return _life; }
	static const void* KeyOf(const Referable& thing) { return thing._life; }

	// Leads the reference from a thing to its copy, an object of the same class.
	void LeadToCopy(const Referable& original, const Referable& copy)
	{
		std::ptrdiff_t distance = static_cast<char*>(_target) - reinterpret_cast<const char*>(&original);
		SetUntyped(reinterpret_cast<char*>(const_cast<Referable*>(&copy)) + distance, copy);
	}

protected:
	AnyRef(void* target, const Referable& thing) : _target(target), _life(&thing.OwnLife()) { Hold(); }

	void* Target() const
	{
		if (!_life || _life->IsFreed)
			ThrowUnusable();
		return _target;
	}

	void* _target = nullptr;

private:
	void Hold()
	{
		if (_life)
			++_life->References;
	}

	[[noreturn]] void ThrowUnusable() const
	{
		throw InvalidOperationException(_life ? "The referenced object was destroyed." : "The reference is not set.");
	}

	Life* _life = nullptr;
};

// A reference to a thing that someone else owns. `if (ref)` is false as soon as the thing is destroyed, while `ref->`
// still works until the end of that frame, so that clean-up can finish, and throws afterwards. T may be merely declared.
template<class T>
class Ref : public AnyRef
{
public:
	Ref() = default;
	Ref(std::nullptr_t) {}

	// Refers to the thing itself, also to `*this` in a constructor, or to a plain interface that it implements.
	template<class U>
		requires std::is_convertible_v<U*, T*>
	Ref(U& thing) : AnyRef(const_cast<std::remove_const_t<T>*>(static_cast<T*>(&thing)), ReferableOf(thing)) {}

	template<class U>
		requires std::is_convertible_v<U*, T*>
	Ref(U* thing) : Ref(thing ? Ref(*thing) : Ref()) {}

	template<class U>
		requires(std::is_convertible_v<U*, T*> && !std::is_same_v<U, T>)
	Ref(const Ref<U>& other) : AnyRef(other)
	{
		if (_target)
			_target = const_cast<std::remove_const_t<T>*>(static_cast<T*>(static_cast<U*>(_target)));
	}

	T* operator->() const { return static_cast<T*>(Target()); }
	T& operator*() const { return *static_cast<T*>(Target()); }

	// The thing, or null when it doesn't exist. For use at once, never kept.
	T* Get() const { return *this ? static_cast<T*>(_target) : nullptr; }

	friend bool operator==(const Ref& left, const Ref& right) { return left.IsSameAs(right); }

private:
	template<class U>
	static const Referable& ReferableOf(U& thing)
	{
		if constexpr (std::is_base_of_v<Referable, U>)
			return thing;
		else
			return AcrossFrom(thing);
	}

	// Finds the `Referable` behind an interface. That takes long, but its place is the same for all things of one class.
	template<class U>
	static const Referable& AcrossFrom(U& thing)
	{
		static thread_local const std::type_info* lastClass = nullptr;
		static thread_local std::ptrdiff_t distance = 0;
		const char* start = reinterpret_cast<const char*>(&thing);
		if (const std::type_info* kind = &typeid(thing); kind != lastClass)
		{
			distance = reinterpret_cast<const char*>(&dynamic_cast<const Referable&>(thing)) - start;
			lastClass = kind;
		}
		return *reinterpret_cast<const Referable*>(start + distance);
	}
};

} // namespace rooftop
