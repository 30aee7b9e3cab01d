/*
 * Gives every request its own fprintd session, started at once and tied to the returned
 * subscription, whose end also deletes the session.
 */
#include "Platform/Biometrics/FprintdReader.h"

#include "Platform/Biometrics/FprintdSession.h"

// The session has no parent, so the callback below is what frees it, even after it has completed.
static Subscription runSession(FprintdSession *session, void (FprintdSession::*start)())
{
    (session->*start)();
    // Deleted later, because the subscription can end inside the completion.
    return Subscription([session] {
        session->end();
        session->deleteLater();
    });
}

Subscription FprintdReader::checkAvailability(Completion completion)
{
    return runSession(new FprintdSession(bus_, std::move(completion)), &FprintdSession::checkAvailability);
}

Subscription FprintdReader::verify(Completion completion)
{
    return runSession(new FprintdSession(bus_, std::move(completion)), &FprintdSession::verify);
}
