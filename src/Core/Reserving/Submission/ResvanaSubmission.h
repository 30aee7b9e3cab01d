#pragma once

#include "Core/Reserving/Submission/ResvanaFailure.h"
#include "Core/Reserving/Submission/ResvanaOrder.h"
#include "Platform/Foundation/RequestHandle.h"

#include <variant>

class RZCompletedResvana;

// Makes reservations for all screens, and prevents duplicates:
//
//  - Only one order is in progress at a time.
//  - The same user's order of the same rooms and dates has the same request ID until it is known to be reserved,
//    whichever screen sends it, also after a restart. After a lost response it is sent again.
//  - A request can't be cancelled. It outlives its screen, and number and PIN are stored before anything else happens.
//
// Main thread only.
class ResvanaSubmission : public Object
{
public:
    using Reservation = std::shared_ptr<RZCompletedResvana>;
    // Reserved, but its user has signed out meanwhile. They find it in their account.
    struct ReservedForFormerUser
    {
    };
    using Outcome = std::variant<Reservation, ReservedForFormerUser, ResvanaFailure>;
    using Completion = std::function<void(const Outcome &)>;

    static ResvanaSubmission &instance();
    // Of the ServerChange.
    static QString subject() { return QStringLiteral("new reservation"); }
    ResvanaSubmission() = default;
    ~ResvanaSubmission() override;
    const Fields &fields() const override;

    // From submit() until just before its completion. Observable.
    bool isSubmitting() const { return attempt_ != nullptr; }
    // Returns false, and doesn't complete, while another order is in progress. Otherwise completes exactly once; guard
    // the completion. A success removes the card from the stay.
    bool submit(const ResvanaOrder &order, Completion completion);

private:
    struct Attempt;

    void send();
    void didFail(const ResvanaFailure &failure);
    void didRespond(const QVariantMap &response);
    void didReserve(const QString &number, const QString &pin, const QVariantMap &response);
    void finish(const Outcome &outcome);

    std::unique_ptr<Attempt> attempt_;
    RequestHandle call_;
};
