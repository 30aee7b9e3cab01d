#pragma once

class QUrl;
class URLImageView;

// Loads the photo, unless the view has it already. An empty URL clears the view.
void showStayPhoto(URLImageView &view, const QUrl &url);
