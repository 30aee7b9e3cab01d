/*
 * Gives the confirmation tests a window in which to lay out views. A test stores a reservation
 * with the inherited helpers, builds views from it and hands them to show(), which stacks them and
 * opens the shared screen.
 */
#pragma once

#include "Core/DataModel/Locations/LocalizedCodeNames.h"
#include "Core/Managing/StoredReservation.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIViewController.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/ScreensUnderTest.h"

// Shows parts of a confirmation in a scrolling column, for a reservation on the stand-in servers.
class ConfirmationPartsUnderTest : public ScreensUnderTest, public StoredReservation
{
protected:
    ConfirmationPartsUnderTest() { LetterCodeNames::plugIn(std::make_shared<LocalizedCodeNames>()); }

    void show(std::vector<std::shared_ptr<UIView>> views, double margin = 0)
    {
        const auto scroll = std::make_shared<UIScrollView>();
        const auto column = columnOf(std::move(views), 24);
        addFillingSubview(*scroll, column, {24, margin, 24, margin});
        // Tying the column to the scroll view's width leaves just vertical scrolling: a margin of
        // 12 in a window 768 wide gives a column of 744.
        activate({column->width() == scroll->width() - 2 * margin});
        screen->view()->setBackgroundColor(resvanaGrayColor05());
        addFillingSubview(*screen->view(), scroll);
        driver.open(screen);
    }

    // Call this before show(), which opens the screen in the window that exists then.
    void useScreen(const QSizeF &size)
    {
        driver.closeWindow();
        driver.openWindow(size);
    }

    const std::shared_ptr<UIViewController> screen = std::make_shared<UIViewController>();
};
