#pragma once

#include "Core/Networking/Changes/SendChange.h"
#include "Core/Reserving/Submission/ResvanaFailure.h"
#include "Core/Reserving/Submission/ResvanaOrder.h"
#include "Core/Reserving/Submission/UnansweredOrders.h"

#include <variant>

class RZCompletedResvana;

// Makes reservations for all screens, and prevents duplicates:
//
//  - A traveller, who is an account or a guest's email address, has one request ID until an order with it is reserved.
//    It is on disk before it is sent. The server reserves once for each ID, so if an order without a response arrives
//    after all, the next order can't become a second reservation. OrderContents then tells which one was made.
//  - Before an order is sent, the server is asked what became of the earlier ones. It is also asked after a lost
//    response, until it answers, and at each start, sign-in and sign-out. What is found is stored and shown.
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
    using Found = std::function<void(const Reservation &, const KeptChange &order)>;

    // Whether the order asks for what was reserved for the earlier one.
    static bool isFor(const ResvanaOrder &order, const KeptChange &earlier, const RZCompletedResvana &reserved);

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

    void askAboutEarlierOrders();
    void didNotAnswer(const Error &error);
    void didFind(const ReservedOrder &reserved);
    void send();
    RequestHandle sendOnce(const QString &id, const AnsweredChange &answered);
    void didFail(const ResvanaFailure &failure);
    void didRespond(const ReservedOrder &reserved);
    void didReserve(const ReservedOrder &reserved);
    void finish(const Outcome &outcome);

    std::unique_ptr<Attempt> attempt_;
    RequestHandle call_;

    UnansweredOrders earlierOrders_;
    bool isAsking_ = false;
    Subscription askAgain_; // for the timer after a question without an answer
    Found found_;
    Subscription userChanges_, connectionChanges_;
};
