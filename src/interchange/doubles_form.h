// How a file has doubles: as the pairs that were made, or as the players asked for them.
#pragma once

enum class DoublesForm { Resolved, Requests };
