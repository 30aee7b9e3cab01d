#pragma once

#include "Core/Networking/Changes/SendChange.h"
#include "Core/Reserving/Submission/ResvanaFailure.h"
#include "Core/Reserving/Submission/ResvanaOrder.h"

#include <variant>

class RZCompletedResvana;
struct ReservedOrder;

// Makes reservations for all screens, and prevents duplicates:
//
//  - Each order has its own request ID, which only its automatic repeats carry. It is on disk before it is sent.
//  - An ID without a final response stays there, and the server is asked what became of it: every 30 seconds, at each
//    start, sign-in and sign-out, and before another order is sent. After the answer "not reserved", the server never
//    accepts the ID again, so an order that arrives late can't become a second reservation.
//  - A guest's ID stays on disk until the reservation is there, too. After a restart, the server is asked again.
//  - A request can't be cancelled. It outlives its screen, and number and PIN are stored before anything else happens.
//
// Main thread only.
class ResvanaSubmission : public Object
{
public:
    using Reservation = std::shared_ptr<RZCompletedResvana>;
    // By an earlier order of the same rooms, so it lacks what was changed since, such as the card or an extra.
    struct ReservedBefore
    {
        Reservation resvana;
    };
    // Reserved, but its user has signed out meanwhile. They find it in their account.
    struct ReservedForFormerUser
    {
    };
    using Outcome = std::variant<Reservation, ReservedBefore, ReservedForFormerUser, ResvanaFailure>;
    using Completion = std::function<void(const Outcome &)>;
    using Found = std::function<void(const Reservation &, const KeptChange &earlier)>;

    // What an order leads to when an earlier one turns out to be reserved. Null if that was for other rooms, days or
    // guests.
    static std::optional<Outcome> outcomeOf(const KeptChange &order, const KeptChange &earlier,
                                            const Reservation &reserved);

    static ResvanaSubmission &instance();
    ResvanaSubmission();
    ~ResvanaSubmission() override;
    const Fields &fields() const override;

    // `found` shows an earlier order that turned out to be reserved. Its record is stored already.
    void start(Found found);

    // From submit() until just before its completion. Observable.
    bool isSubmitting() const { return attempt_ != nullptr; }
    // Returns false, and doesn't complete, while another order is in progress. Otherwise completes exactly once; guard
    // the completion. A success removes the card from the stay.
    bool submit(const ResvanaOrder &order, Completion completion);

private:
    struct Attempt;
    struct Questions;

    void askAboutEarlierOrders();
    void askNext();
    RequestHandle ask(const KeptChange &earlier, const AnsweredChange &answered);
    bool holdsUpAttempt(const KeptChange &earlier, qint64 longest) const;
    void didNotAnswer(const KeptChange &earlier, qint64 longest);
    bool concernsWaitingGuest(const KeptChange &ofFormerUser) const;
    void checkReservation(const KeptChange &earlier, const ReservedOrder &reserved);
    void store(const KeptChange &earlier, const ReservedOrder &reserved);
    void didFind(const KeptChange &earlier, const ReservedOrder &reserved, const Reservation &resvana);
    void didFindOfFormerUser(const KeptChange &earlier, const ReservedOrder &reserved);
    void didStore(const KeptChange &order);
    void send();
    RequestHandle sendOnce(const QString &id, const AnsweredChange &answered);
    void didFail(const ResvanaFailure &failure);
    void didRespond(const ReservedOrder &reserved);
    void didReserve(const ReservedOrder &reserved);
    void finish(const Outcome &outcome);

    std::unique_ptr<Attempt> attempt_;
    RequestHandle call_;

    std::shared_ptr<Questions> questions_;
    Subscription askAgain_; // for the timer after a question without an answer
    QStringList storedIDs_; // of guests' orders, which may still be on disk
    Found found_;
    Subscription userChanges_, connectionChanges_;
};
