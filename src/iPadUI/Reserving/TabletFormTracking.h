#pragma once

#include "Core/Reserving/Sections/RZFieldsValidating.h"

class Resvana;

// The events of the tablet's form, up to the submission.
struct TabletFormTracking
{
    static void didLoad();
    static void willAppear(const Resvana &stay);
    static void didAppear(const Resvana &stay);
    static void didGoBack();
    static void didTapSignIn();
    static void didTapConfirm(const Resvana &stay);
    static void didFailValidation(const RZFieldsValidating::Field &field);
};
