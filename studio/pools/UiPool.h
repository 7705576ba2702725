#pragma once

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "studio/pools/SimplePool.h"

namespace rooftop {

// A pool of things on the canvas. It lists new copies too, so `ClearScene` clears them away, but not those that serve again.
template<class T>
class UiPool : public SimplePool<T>
{
protected:
	T& Instantiate() override
	{
		T& item = SimplePool<T>::Instantiate();
		this->_pool.push_back(item);
		return item;
	}
};

class ImagePool : public UiPool<Image>
{
public:
	DESCRIBED(ImagePool)
};

class TextPool : public UiPool<Label>
{
public:
	DESCRIBED(TextPool)
};

} // namespace rooftop
