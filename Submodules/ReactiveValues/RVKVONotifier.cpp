#include "ReactiveValues/RVKVONotifier.h"

RVKVONotifier::~RVKVONotifier()
{
    // Whoever heard that the key is about to change still waits to hear that it did.
    inputSettled(false);
}

void RVKVONotifier::inputWillChange()
{
    isAnnounced_ = true;
    if (const Object *object = object_.get())
        object->willChange(key_);
}

void RVKVONotifier::inputSettled(bool)
{
    if (!std::exchange(isAnnounced_, false))
        return;
    if (const Object *object = object_.get())
        object->didChange(key_);
}
