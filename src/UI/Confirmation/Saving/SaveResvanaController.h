#pragma once

#include "Core/Support/LoadingToken.h"
#include "Platform/Foundation/Object.h"
#include "Platform/Foundation/RequestHandle.h"

#include <QImage>

class RZCompletedResvana;
class UIView;

// Saves a reservation outside the application: as a wallet pass, a calendar event, a PDF or a picture. Each is a file
// that only its owner can read, and all but the picture are handed to the desktop. It tells the user the outcome.
// Create it with make_shared.
class SaveResvanaController : public Object
{
public:
    std::function<QImage()> generateSnapshotBlock; // for the picture

    void saveResvanaToPassBook(const RZCompletedResvana &resvana);
    // The completion runs only after a success. Needs no controller.
    static void saveResvanaToCalendar(const RZCompletedResvana &resvana, std::function<void()> saved = {});
    static void printResvanaPDF(const RZCompletedResvana &resvana);
    // `source` names the button in the event log.
    void saveResvanaToPhotosAlbum(const RZCompletedResvana &resvana, const QString &source = "save_to_library") const;

    // Offers the wallet, the calendar and the photo album in a popover at the view.
    void saveResvana(const std::shared_ptr<RZCompletedResvana> &resvana, UIView &anchor);

private:
    RequestHandle passRequest_;
    LoadingToken loading_;
};
