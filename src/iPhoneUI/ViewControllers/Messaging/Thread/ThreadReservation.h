#pragma once

#include "Core/Messaging/Threads/P2GMessageThreadViewModel.h"

class RZCompletedResvana;

// The reservation that a conversation is about.
class ThreadReservation : public Object
{
public:
    // `changed` also runs when the same reservation is found again.
    ThreadReservation(std::shared_ptr<P2GMessageThreadViewModel> thread, std::function<void()> changed);

    // Downloads a reservation that isn't stored.
    void find();
    void refresh() const;
    // Null until it is found.
    const std::shared_ptr<RZCompletedResvana> &resvana() const { return resvana_; }

    bool isStayOver() const;
    // Empty if it isn't known.
    QString phoneNumber() const;

private:
    void set(const std::shared_ptr<RZCompletedResvana> &resvana);

    const std::shared_ptr<P2GMessageThreadViewModel> thread_;
    const std::function<void()> changed_;
    std::shared_ptr<RZCompletedResvana> resvana_;
    bool isFinding_ = false;
};
