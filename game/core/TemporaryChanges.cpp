#include "game/core/TemporaryChanges.h"

#include "base/Context.h"
#include "base/Log.h"

#include <algorithm>
#include <vector>

namespace rooftop {

// All that is changed for a while, the oldest change first.
class ChangesUnderWay
{
public:
	using Bytes = TemporaryChanges::Bytes;
	using Form = TemporaryChanges::Form;

	std::uint64_t NewOwner() { return ++_lastOwner; }

	void Make(std::uint64_t owner, const Form& form, AnyRef thing, const Bytes& value, const Bytes& now)
	{
		Change change{owner, &form, Thing(std::move(thing)), value, {}, now};
		void* const target = change.Of.Target();
		change.Before = form.Read(target, value);

		// The change is listed before listeners hear of it: they may change the same value. If an owner changes his value in
		// every frame, that stays one change.
		auto last = std::find_if(_changes.rbegin(), _changes.rend(),
			[&](const Change& other) { return other.IsOfSameValue(change); });
		if (last != _changes.rend() && last->Owner == owner && last->Now == change.Before)
			last->Now = now;
		else
			_changes.push_back(std::move(change));
		form.Write(target, value, now);
	}

	void TakeBack(std::uint64_t owner)
	{
		// Listeners may make other changes and take them back meanwhile.
		auto isHis = [owner](const Change& change) { return change.Owner == owner; };
		for (auto his = std::ranges::find_if(_changes, isHis); his != _changes.end();
			his = std::ranges::find_if(_changes, isHis))
		{
			const Change change = std::move(*his);
			his = _changes.erase(his);
			auto later = std::find_if(his, _changes.end(),
				[&](const Change& other) { return other.IsOfSameValue(change); });
			if (later == _changes.end())
				Restore(change);
			else if (later->Before == change.Now)
				later->Before = change.Before;
		}
	}

private:
	struct Thing : AnyRef
	{
		explicit Thing(AnyRef thing) : AnyRef(std::move(thing)) {}
		bool Exists() const { return !IsSet() || *this; }
		void* Target() const { return _target; }
	};

	struct Change
	{
		std::uint64_t Owner;
		const Form* How;
		Thing Of;
		Bytes Value;
		Bytes Before;
		Bytes Now;

		bool IsOfSameValue(const Change& other) const
		{
			return How == other.How && Value == other.Value && Of.IsSameAs(other.Of);
		}
	};

	static void Restore(const Change& change)
	{
		if (change.Before == change.Now || !change.Of.Exists())
			return;
		try
		{
			if (change.How->Read(change.Of.Target(), change.Value) == change.Now)
				change.How->Write(change.Of.Target(), change.Value, change.Before);
		}
		catch (...)
		{
			Log::Current().WriteException(std::current_exception(), "taking back a change");
		}
	}

	std::vector<Change> _changes;
	std::uint64_t _lastOwner = 0;
};

TemporaryChanges& TemporaryChanges::operator=(TemporaryChanges&& other) noexcept
{
	if (this == &other)
		return *this;
	TakeBack();
	_owner = std::exchange(other._owner, 0);
	return *this;
}

void TemporaryChanges::Change(const Form& form, AnyRef thing, const Bytes& value, const Bytes& now)
{
	if (_owner == Closed)
		return;
	auto& changes = Context::Current().Get<ChangesUnderWay>();
	if (!_owner)
		_owner = changes.NewOwner();
	changes.Make(_owner, form, std::move(thing), value, now);
}

void TemporaryChanges::TakeBack() noexcept
{
	// What is changed inside of this belongs to the next time.
	if (_owner && _owner != Closed)
		Context::Current().Get<ChangesUnderWay>().TakeBack(std::exchange(_owner, 0));
}

void TemporaryChanges::Close() noexcept
{
	TakeBack();
	_owner = Closed;
}

} // namespace rooftop
