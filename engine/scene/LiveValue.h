#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

// An authored number or switch whose component must hear of every change:
//
//     LiveValue<float> Height{*this, 2};            // in the class
//     controller.Height = 1.2f;                     // holds at once: calls its `WhenChanged`
//
// What is not a number is refused.
class AnyLiveValue
{
protected:
	explicit AnyLiveValue(Component& owner) : _owner(owner) {}
	AnyLiveValue(const AnyLiveValue&) = delete;

	void Check(const Description& type, const void* value) const;

	Component& _owner;
};

template<class T>
class LiveValue : AnyLiveValue
{
public:
	LiveValue(Component& owner, const T& value) : AnyLiveValue(owner), _value(value) {}

	operator const T&() const { return _value; }
	const T* operator->() const { return &_value; }

	LiveValue& operator=(const T& value)
	{
		Check(*DescriptionOf<T>(), &value);
		_value = value;
		_owner.WhenChanged();
		return *this;
	}
	LiveValue& operator=(const LiveValue& other) { return *this = other._value; }

private:
	friend struct ValueDescription<LiveValue<T>>;

	T _value;
};

// In documents it is the value itself. Reading fills it without telling anyone.
template<class T>
struct ValueDescription<LiveValue<T>>
{
	using Live = LiveValue<T>;
	static constexpr OptionalForm Form{
		[](const void* live) -> const void* { return &static_cast<const Live*>(live)->_value; },
		[](void* live) -> void* { return &static_cast<Live*>(live)->_value; }};
	static constexpr Description Info = [] {
		Description description{.Name = "value", .Shape = Shape::Optional, .Size = sizeof(Live)};
		description.Reset = [](void* live) { static_cast<Live*>(live)->_value = T(); };
		description.Element = DescriptionOf<T>();
		description.Optional = &Form;
		return description;
	}();
};

} // namespace rooftop
