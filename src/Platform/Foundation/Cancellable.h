#pragma once

// The handle of an asynchronous call. After cancel() its completion never runs.
class Cancellable
{
public:
    virtual ~Cancellable() = default;
    virtual void cancel() = 0;
};
