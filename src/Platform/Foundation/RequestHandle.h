#pragma once

#include "Platform/Foundation/Cancellable.h"

#include <memory>
#include <utility>

// What a RequestHandle controls.
class CancellableRequest : public Cancellable
{
public:
    // False once the request is cancelled or its completion has started.
    virtual bool inProgress() const = 0;
};

// Owns a running request: destroying or reassigning the handle cancels it. A completion may capture `this` when the
// handle is a member and the object is destroyed on the completion's queue.
class [[nodiscard]] RequestHandle
{
public:
    RequestHandle() = default;
    explicit RequestHandle(std::shared_ptr<CancellableRequest> request) : request_(std::move(request)) {}
    RequestHandle(RequestHandle &&) noexcept = default;
    RequestHandle &operator=(RequestHandle &&other) noexcept
    {
        const RequestHandle previous(std::exchange(request_, std::move(other.request_)));
        return *this;
    }
    ~RequestHandle() { cancel(); }

    void cancel()
    {
        if (const auto request = std::exchange(request_, nullptr); request && request->inProgress())
            request->cancel();
    }
    // Lets the request finish without an owner. Its completion must not capture anything that can be destroyed first.
    void detach() { request_ = nullptr; }
    // True while the request is running; already false inside its completion.
    explicit operator bool() const { return request_ && request_->inProgress(); }

private:
    std::shared_ptr<CancellableRequest> request_;
};
