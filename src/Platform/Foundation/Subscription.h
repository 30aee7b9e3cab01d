#pragma once

#include <functional>
#include <utility>

// Cancels an observation, timer or frame callback when destroyed.
class [[nodiscard]] Subscription
{
public:
    Subscription() = default;
    explicit Subscription(std::function<void()> end) : end_(std::move(end)) {}
    Subscription(Subscription &&other) noexcept : end_(std::exchange(other.end_, nullptr)) {}
    Subscription &operator=(Subscription &&other) noexcept
    {
        if (this != &other) {
            end();
            end_ = std::exchange(other.end_, nullptr);
        }
        return *this;
    }
    ~Subscription() { end(); }

    void end()
    {
        if (auto end = std::exchange(end_, nullptr))
            end();
    }
    // Detaches: the callback stays registered after this handle is destroyed.
    void release() { end_ = nullptr; }
    explicit operator bool() const { return bool(end_); }

private:
    std::function<void()> end_;
};
