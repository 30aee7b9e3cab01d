#pragma once

// The handle of a call that runs elsewhere. After cancel() its completion never runs.
class Cancellable
{
public:
    virtual ~Cancellable() = default;
    virtual void cancel() = 0;
};
