#pragma once

#include <memory>
#include <type_traits>
#include <utility>

namespace rooftop {

struct Description;

// What all owned parts share, so that documents can fill and read them without knowing their types.
class AnyOwned
{
public:
	AnyOwned() = default;
	AnyOwned(AnyOwned&&) noexcept = default;
	AnyOwned& operator=(AnyOwned&&) noexcept = default;
	~AnyOwned(); // compiled once and not into every record

	explicit operator bool() const { return _record != nullptr; }

	// The record must be of the declared type, seen as that type.
	const std::shared_ptr<void>& Untyped() const { return _record; }
	void SetUntyped(std::shared_ptr<void> record) { _record = std::move(record); }

protected:
	[[noreturn]] static void ThrowMissing(const Description& record);

	explicit AnyOwned(std::shared_ptr<void> record) noexcept : _record(std::move(record)) {}

	std::shared_ptr<void> _record;
};

template<class T>
struct RecordOf;

// `Owned<TimerState> Timer = New;` is there from the start, as its constructor makes it.
constexpr struct NewRecord {} New;

// A part of a record that has one parent and may be absent. It is never copied by accident, and its type may
// be merely declared where it is a member. `Share()` serves users that outlive a move to another parent.
template<class T>
class Owned : public AnyOwned
{
public:
	Owned() = default;
	Owned(std::nullptr_t) {}
	Owned(NewRecord); // in base/records/Describe.h, which knows how to make a record that is merely declared

	template<class U>
		requires std::is_convertible_v<U*, T*>
	Owned(Owned<U>&& other) noexcept : Owned(std::shared_ptr<T>(other.Release())) {}

	// Takes over a record that its former parent has let go.
	explicit Owned(std::shared_ptr<T> record) noexcept : AnyOwned(std::shared_ptr<void>(std::move(record))) {}

	T* Get() const { return static_cast<T*>(_record.get()); }
	// Content and saved games may lack a part that somebody needs: that is an error, which names it.
	T* operator->() const { return &**this; }
	T& operator*() const
	{
		if (!_record) [[unlikely]]
			ThrowMissing(RecordOf<T>::Info);
		return *Get();
	}

	std::shared_ptr<T> Share() const { return std::static_pointer_cast<T>(_record); }
	std::shared_ptr<T> Release() { return std::static_pointer_cast<T>(std::exchange(_record, nullptr)); }

	friend bool operator==(const Owned& owned, std::nullptr_t) { return !owned; }
};

template<class T, class... Arguments>
Owned<T> Make(Arguments&&... arguments)
{
	return Owned<T>(std::make_shared<T>(std::forward<Arguments>(arguments)...));
}

} // namespace rooftop
