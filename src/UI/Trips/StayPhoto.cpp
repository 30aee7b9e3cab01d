/*
 * Makes a new photo object only for a changed URL, so repeated calls neither restart a running
 * load nor repeat a finished one.
 */
#include "UI/Trips/StayPhoto.h"

#include "UI/Images/URLImageView.h"

void showStayPhoto(URLImageView &view, const QUrl &url)
{
    if (url.isEmpty())
        return view.setPhoto(nullptr);
    if (!view.photo() || view.photo()->url() != url)
        view.setPhoto(std::make_shared<URLImage>(url));
    if (!view.isLoaded() && !view.isLoading())
        view.loadImage();
}
