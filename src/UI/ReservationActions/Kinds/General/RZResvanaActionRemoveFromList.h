#pragma once

#include "Core/Support/LoadingToken.h"
#include "Platform/Foundation/Error.h"
#include "UI/ReservationActions/RZResvanaAction.h"

// Removes the reservation from the device and the account, after asking. It isn't cancelled.
class RZResvanaActionRemoveFromList : public RZResvanaAction
{
public:
    RZResvanaActionRemoveFromList(std::shared_ptr<RZCompletedResvana> resvana, Weak<UIViewController> presenter);

private:
    void handle() override;
    void deleteResvana();
    void didDelete(const Error &error);

    LoadingToken loading_;
};
